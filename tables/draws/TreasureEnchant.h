#pragma once
#include "server/data/Chart.h"

namespace BackendData::Chart::TreasureEnchant {

ROW(Item,
    int Level;
    float Success;  // percent
    float Destroy;
);

// The odds of raising a treasure. It is never fetched.
class Manager : public Base::UniqueTable<Item, &Item::Level> {
public:
    // Nothing in the game calls these yet.
    Found<const Item> GetEnchantItem(int level) const { return GetItem(level); }
};

}
namespace Chart {
inline Ref<BackendData::Chart::TreasureEnchant::Manager> TreasureEnchant;
}
