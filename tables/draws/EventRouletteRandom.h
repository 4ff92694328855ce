#pragma once
#include "core/defs/Items.h"
#include "server/data/Chart.h"

namespace BackendData::Chart::EventRouletteRandom {

ROW(Item,
    int RouletteNum;
    int ItemNum;
    float RewardCount;
    float percent;
    Define::ItemType RewardItemType;
    int NeedCount;
);

// The event's roulette. Rows 1 to 10 are the wheel; 101 to 103 reward a number of spins.
class Manager : public Base::Table<Item, &Item::RouletteNum> {
public:
    Found<const Item> GetAppendRewardItem(int num) const { return GetItem(num + 100); }
};

}
namespace Chart {
inline Ref<BackendData::Chart::EventRouletteRandom::Manager> EventRouletteRandom;
}
