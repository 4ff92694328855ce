#pragma once
#include "records/Goods.h"
#include "records/event/EventProgress.h"

namespace BackendData::GameData {

// Each ...EventNum is the season that the progress beside it belongs to. -1 is that of no event.
ROW(UserFamiliyEventRow,
    Map<int, int> ExchangeRewardCount = {};
    Map<int, int64_t> EventMissionCounts = {};  // today
    Map<int, int> GetMissionRewards = {};
    vector<int> PartnerEventGetRewards = {};
    int64_t PartnerSpawnCount = 0;
    int PartnerEventSpawnEventNum = 2;
    vector<int> PuzzleEventRewards = {};  // the board: a RewardID for each cell
    vector<int> PuzzleEventOpenNumRewards = {};
    int ExchangeEventNum = 5;
    int PuzzleEventNum = -1;
    float PuzzleTicketCount = 0;
    int BingoEventNum = -1;
    float BingoTicketCount = 0;
    int GetBingoRewardCount = 0;  // the most lines paid on this board
    vector<int> BingoEventOpenNumRewards = {};
    int EventItemCount = 0;  // what the exchange is paid in
    int RoulletEventNum = -1;
    int AppendRoulletCount = 0;  // spins towards the extra rewards
    int GetRoulletRewardCount = 0;
    int TodayRoulletCount = 0;
    string LastInitTime = Clock::KoreaNow().ToUsString();
);

// The player's progress in the timed events. When an event has a new season, the next start clears its part.
class UserFamiliyEvent : public EventProgress<UserFamiliyEventRow> {
public:
    // Their rows of BlossomEvent.
    static constexpr int ExchangeEvent = 5, PartnerSpawnEvent = 7, PuzzleEvent = 9, BingoEvent = 10, RoulletEvent = 11;

    Event<> OnPartnerSpawnMissionCount;

    // UserFamiliyEvent.cpp
    void RefreshOtherDay() override;

    // Missions.cpp
    void AddEventExchangeGetCount(int rewardID, int count);  // pays and grants, or says what is lacking
    void AddPartnerSpawnEventCount(int64_t count);
    void AddPartnerGetReward(int missionID);
    bool IsAlreadyGetReward(int missionID) const { return Holds(PartnerEventGetRewards, missionID); }

    // Games.cpp: the puzzle, the bingo and the roulette
    bool GetPuzzlePan();  // draws a new board, and saves
    bool IsGetBestPuzzleReward() const;
    void AddPuzzleTicket(float count) { AddTickets(Goods::PuzzleTicket, PuzzleTicketCount, count); }
    void RemovePuzzleTicket(float count) { RemoveTickets(Goods::PuzzleTicket, PuzzleTicketCount, count); }
    bool OpenBingo(int cell);  // for a ticket
    void AddBingoTicket(float count) { AddTickets(Goods::BingoTicket, BingoTicketCount, count); }
    void RemoveBingoTicket(float count) { RemoveTickets(Goods::BingoTicket, BingoTicketCount, count); }
    bool GetBingoReward(int lines);  // grants it
    void ClearBingo();               // once the last line is paid
    void AddTodayRoulletCount();
    bool GetRoulletAppendReward(int num);       // grants it; the window keeps their order
    void GetAppendRoulletRewardCount(int num);  // only counts it as taken

private:
    void InitializeData() override;
    void Loaded() override;
    void FollowSeasons();
    bool EnterSeason(int& season, int eventNum);
    bool DrawPuzzle();
    void AddTickets(int itemID, float& tickets, float count);
    void RemoveTickets(int itemID, float& tickets, float count);
};

}
inline Ref<BackendData::GameData::UserFamiliyEvent> UserFamiliyEvent;
