#pragma once
#include "core/defs/Items.h"
#include "server/data/Chart.h"

namespace BackendData::Chart::RouletteRandom {

ROW(Item,
    int RouletteNum;
    int ItemNum;
    float RewardCount;
    float percent;
    Define::ItemType RewardItemType;
);

// The roulette. Rows 1 to 10 are the wheel; those numbered 20 and 100 the normal and the premium extra draw.
class Manager : public Base::Table<Item, &Item::RouletteNum> {};

}
namespace Chart {
inline Ref<BackendData::Chart::RouletteRandom::Manager> RouletteRandom;
}
