#pragma once
#include "server/data/Chart.h"

namespace BackendData::Chart::BrotherEnchantRandom {

ROW(Cells,
    int Level;
    float Success;  // percent
    float Destroy;
    float BaseNeedCount;
    float AddGradeCount;
);
struct Item : Cells {
    float GetNeedCount(string_view grade) const;  // to leave this level, for a partner of that grade
};

// The odds and the cost of raising a sworn brother's bond.
class Manager : public Base::Table<Item, &Item::Level> {
public:
    Found<const Item> GetEnchantItem(int level) const { return GetItem(level); }
    float GetNeedResetItem(int level, string_view grade) const;  // to roll the options anew: a third of what was paid
};

}
namespace Chart {
inline Ref<BackendData::Chart::BrotherEnchantRandom::Manager> BrotherEnchantRandom;
}
