#pragma once
#include "server/data/Chart.h"

namespace BackendData::Chart::CostumeEnchantRandom {

ROW(Cells,
    int Level;
    float Success;  // percent
    float Destroy;
    float BaseNeedCount;
);
struct Item : Cells {
    float GetDoubledSuccess() const { return std::min(2 * Success, 100.f); }  // of a lucky attempt; the rest fails
};

// The odds of raising a costume, and its cost in feathers.
class Manager : public Base::Table<Item, &Item::Level> {
public:
    float GetNeedItem(int level) const {  // without a row, more than anybody has
        auto item = GetItem(level);
        return item ? item->BaseNeedCount : std::numeric_limits<float>::max();
    }

    // Nothing in the game calls these yet.
    Found<const Item> GetEnchantItem(int level) const { return GetItem(level); }
};

}
namespace Chart {
inline Ref<BackendData::Chart::CostumeEnchantRandom::Manager> CostumeEnchantRandom;
}
