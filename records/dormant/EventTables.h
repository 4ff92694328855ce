#pragma once
#include "core/defs/Stages.h"
#include "records/event/EventProgress.h"

// Tables of earlier events. UserGuildEvent and UserDungeon bear the names of tables that are in use: to load, insert
// or save them on a player's account would spoil his rows.
namespace BackendData::GameData {

ROW(UserGuildEventRow,
    Map<int, int64_t> EventMissionCounts = {};
    Map<int, int> GetMissionRewards = {};
    string LastInitTime = Clock::KoreaNow().ToUsString();
);

class UserGuildEvent : public EventMissions<UserGuildEventRow> {
public:
    UserGuildEvent() { name = "UserFamilyEvent"; }
    void AddEventItemCount(int /*count*/) { MarkChanged(); }  // it has no item to count
};

ROW(UserBlossomEventRow,
    Map<int, int> ExchangeRewardCount = {};
    Map<int, int64_t> EventMissionCounts = {};
    Map<int, int> GetMissionRewards = {};
    vector<int> PartnerEventGetRewards = {};
    vector<int> PuzzleEventRewards = {};  // written also when empty: an update keeps what it is not sent
    vector<int> PuzzleEventOpenNumRewards = {};
    int EventItemCount = 0;
    string LastInitTime = Clock::KoreaNow().ToUsString();
);

// Its missions pay in its own item, whatever they show.
class UserBlossomEvent : public EventProgress<UserBlossomEventRow> {
public:
    UserBlossomEvent() { name = "UserBlossomEvent"; }
    void AddEventGetRewardCount(int rewardID, int count) override { Exchange(rewardID, count); }

private:
    vector<string_view> LocalColumns() const override;
    void GiveMissionReward(int itemID, float count) override;
};

ROW(UserDungeonRow, Map<int, double> DungeonKeys = {};);

class UserDungeon : public Base::Record<UserDungeonRow> {
public:
    Map<EnumDungeonType, int> DungeonClearLevel;  // not stored

    UserDungeon() { name = "UserData"; }
    bool SetLocalDataToLocal() override { return false; }
    void UpdateUserData(double /*money*/, double /*exp*/) { MarkChanged(); }  // it has no purse
};

}
