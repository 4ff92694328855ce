#pragma once
#include "server/data/Chart.h"
#include "tables/growth/Ladder.h"

namespace BackendData::Chart::BookRankReward {

ROW(Item,
    int RankLevel;
    int RankNeedCount;
    float MinCount;
    float MaxCount;
    int GetItemNum;
    int GetItemNum02 = 0;
    int MinCount02 = 0;  // below 1: no second reward
    int MaxCount02 = 0;  // excluded
);

// The tiers of the book's reward box, which the sum of all book stat levels reaches.
class Manager : public Ladder<Item, &Item::RankLevel, &Item::RankNeedCount> {};

}
namespace Chart {
inline Ref<BackendData::Chart::BookRankReward::Manager> BookRankReward;
}
