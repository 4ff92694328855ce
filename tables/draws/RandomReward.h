#pragma once
#include "server/data/Chart.h"

namespace BackendData::Chart::RandomReward {

ENUM(RandomType, Weapon, Amullet, Ring, Partner, Bracelet);

ROW(Item,
    int RandomID;
    int RandomLevel;
    int64_t NeedCount;  // summons from the level below
    int RewardID;
    int64_t RewardCount;
    RandomReward::RandomType RandomType;
);

// The summon levels and their bonuses. The row of level 7 repeats for all levels beyond.
class Manager : public Base::Rows<Item> {
public:
    static constexpr int RewardItemMaxLevel = 7;

    Found<const Item> GetItem(RandomType type, int level) const;
    Found<const Item> GetNeedRewardItem(RandomType type, int level) const;  // the last row up to that level
    int64_t GetNeedRewardCount(RandomType type, int level) const;           // all summons that reaching it takes
};

}
namespace Chart {
inline Ref<BackendData::Chart::RandomReward::Manager> RandomReward;
}
