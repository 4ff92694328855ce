#pragma once
#include "core/defs/Stages.h"
#include "tables/RewardItem.h"

// The one way by which rewards reach the player. Each grant answers what came of it, and none saves.
class RewardManager : public Singleton<RewardManager> {
public:
    using Items = Map<int, float>;  // amounts by item number

    Event<int, float> OnAddItems;

    Items GetRewardItem(int itemNum, float itemCount, bool isShowRewardPopup);
    Items GetRewardItem(const Items& rewards, bool isShowRewardPopup);
    Items GetRewardItem(const vector<BackendData::Chart::RewardItemClass>& rewards, bool isShowRewardPopup);
    Items GetPartnerChangeItem(int itemNum, float itemCount, bool isShowRewardPopup);  // for another one, in exchange

    // These grant nothing.
    static void ShowRewards(const Items& items);
    static void Add(Items& sum, const vector<BackendData::Chart::RewardItemClass>& rewards, float times = 1);
    static Items GetDungeonReward(EnumDungeonType type, double clearLevel, int64_t count);
    static Items GetGuildDungeonReward(double clearLevel);
    static Items PickDG03RandomPartner(int level, int64_t count);  // of the grade of the level's first drop
    static Items PickDG03RandomStones(int level, int64_t count);

    // Nothing in the game calls these yet.
    void Init() {}
    static double GetNowItemCount(int itemNum);

private:
    void Created() override;
    void Announce(const Items& granted, bool isShowRewardPopup);
};
