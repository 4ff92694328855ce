/*
 * Finds the row of a dragon's step and derives stats and costs from it and the steps before. The
 * rows of the steps passed must exist, as they are read without a check.
 */
#include "tables/equipment/Dragon.h"

namespace BackendData::Chart::Dragon {

Found<const Item> Manager::GetItem(Define::DragonType dragon, int step) const {
    return First([&](const Item& item) { return item.DragonType == dragon && item.Step == step; });
}

int Manager::GetBaseLevel(Define::DragonType dragon, int step) const {
    // Steps 1 and 2 both count from level 0; step 3 starts at the MaxLevel of step 2.
    return step > 2 ? GetItem(dragon, step - 1)->MaxLevel : 0;
}

float Manager::StatValueAt(Define::DragonType dragon, Define::StatType type, int step, int level) const {
    auto item = First([&](const Item& each) {
        return each.DragonType == dragon && each.Step <= step && (each.AbilType01 == type || each.AbilType02 == type);
    });
    if (!item) return 0;
    float value = item->AbilType01 == type ? item->AbilValue01 : item->AbilValue02;
    // The base is that of the row found, not of the current step: value 0.5 from a base of 100
    // gives 15 at level 130.
    return value * float(level - GetBaseLevel(dragon, item->Step));
}

int64_t Manager::GetLevelUpCost(Define::DragonType dragon, int step, int level) const {
    int64_t cost = int64_t(GetItem(dragon, step)->LevelNeedCount) * level;
    for (int passed = 2; passed < step; ++passed) {
        auto item = GetItem(dragon, passed);
        cost += int64_t(item->LevelNeedCount) * item->MaxLevel;
    }
    return cost;
}

}
