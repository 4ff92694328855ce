#pragma once
#include "records/Amounts.h"
#include "server/data/GameData.h"

// What the tables of the timed events have in common. EventProgress.cpp lists the rows that they serve.
namespace BackendData::GameData {

template <Row Columns> class EventMissions : public Base::Record<Columns> {
public:
    Event<int> OnChangeMission;
    Event<> OnChangeMissionCount, OnChangeAllMission, OnChangeEventExchange;

    void UpdateData();  // saves
    void SetLastInitTime(string time);
    virtual void RefreshOtherDay();
    void AddEventMission(int missionID, int count);
    int64_t GetNowEventMissionCount(int missionID) const { return this->EventMissionCounts.Get(missionID); }
    bool IsGetEventMissionReward(int missionID) const { return this->GetMissionRewards.Get(missionID) > 0; }
    void AddEventGetMissionCount(int missionID);                   // claims it: grants and saves
    virtual void AddEventGetRewardCount(int rewardID, int count);  // grants an exchange for nothing: not for a button

protected:
    vector<string_view> LocalColumns() const override {
        return {"EventMissionCounts", "GetMissionRewards", "LastInitTime"};
    }
    void InitializeData() override { this->LastInitTime = this->updatedAt; }
    virtual void GiveMissionReward(int itemID, float count);
};

// With an item to exchange, and a puzzle board.
template <Row Columns> class EventProgress : public EventMissions<Columns> {
public:
    void AddEventItemCount(int count);
    int GetEventItemExchangeCount(int rewardID) const { return this->ExchangeRewardCount.Get(rewardID); }
    int GetPuzzleIndex(int cell) const;  // the RewardID in it; 0 beyond the board
    bool IsOpenPuzzleIndex(int cell) const { return Holds(this->PuzzleEventOpenNumRewards, cell); }
    bool OpenPuzzleIndexNumber(int cell);

protected:
    void Exchange(int rewardID, int count);  // pays, counts and grants, or says what is lacking
};

}
