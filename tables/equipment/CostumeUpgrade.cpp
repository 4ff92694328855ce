/*
 * Looks up the multiplier, costs and odds of an awakening step. ByStep picks among the three
 * numbered cells, and for other steps returns what the caller passes as otherwise. The multiplier
 * is searched by stat, while costs and odds come from the first row whatever the stat.
 */
#include "tables/equipment/CostumeUpgrade.h"

namespace BackendData::Chart::CostumeUpgrade {

constexpr float unaffordable = std::numeric_limits<float>::max();

template <class T> static T ByStep(int step, T first, T second, T third, T otherwise) {
    return step == 1 ? first : step == 2 ? second : step == 3 ? third : otherwise;
}

float Manager::GetStatValue(Define::StatType type, int step) const {
    auto item = First([type](const Item& each) { return each.StatType == type; });
    // A missing row or step gives 1, which leaves a multiplied stat as it was.
    return item ? ByStep(step, item->UpgradeAbilValue01, item->UpgradeAbilValue02, item->UpgradeAbilValue03, 1.f) : 1;
}

float Manager::GetNeedValue01(int step) const {
    // An empty list has no front to read, so this must come first.
    if (List().empty()) return unaffordable;
    const Item& item = List().front();
    return ByStep(step, item.UpgradeNeed0101, item.UpgradeNeed0102, item.UpgradeNeed0103, unaffordable);
}

float Manager::GetNeedValue02(int step) const {
    if (List().empty()) return unaffordable;
    const Item& item = List().front();
    return ByStep(step, item.UpgradeNeed0201, item.UpgradeNeed0202, item.UpgradeNeed0203, unaffordable);
}

int Manager::GetSuccess(int step) const {
    if (List().empty()) return 0;
    const Item& item = List().front();
    return ByStep(step, item.UpgradePer01, item.UpgradePer02, item.UpgradePer03, 0);
}

}
