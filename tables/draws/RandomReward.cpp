/*
 * Answers which summon level row applies and how many summons a level takes in total.
 */
#include "tables/draws/RandomReward.h"

namespace BackendData::Chart::RandomReward {

Found<const Item> Manager::GetItem(RandomType type, int level) const {
    return First([&](const Item& item) { return item.RandomType == type && item.RandomLevel == level; });
}

Found<const Item> Manager::GetNeedRewardItem(RandomType type, int level) const {
    // Takes the last match, so a type's rows must be in ascending level order.
    return Last([&](const Item& item) { return item.RandomType == type && item.RandomLevel <= level; });
}

int64_t Manager::GetNeedRewardCount(RandomType type, int level) const {
    int64_t sum = 0;
    // The level 7 row counts once for each level from 7 on: for level 9 that is 9 - 7 + 1 = 3
    // times.
    for (const Item& item : List())
        if (item.RandomType == type && item.RandomLevel <= level)
            sum += item.NeedCount * (item.RandomLevel == RewardItemMaxLevel ? level - RewardItemMaxLevel + 1 : 1);
    return sum;
}

}
