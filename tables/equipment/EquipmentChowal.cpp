/*
 * Works out what awakening costs and gives, and chooses the row to read. GetSpentCount sums the
 * single steps of GetNeedCount, and GetItemOf picks between the plain and the Z row by item
 * number.
 */
#include "tables/equipment/EquipmentChowal.h"

namespace BackendData::Chart::EquipmentChowal {

std::optional<int> Item::GetNeedCount(int level) const {
    if (level < 1 || level > 4) return {};
    // The cells are named for the level reached, so leaving level 1 costs NeedChowalCount02.
    const int counts[] = {NeedChowalCount02, NeedChowalCount03, NeedChowalCount04, NeedChowalCount05};
    return counts[level - 1];
}

int Item::GetSpentCount(int level) const {
    int sum = 0;
    for (int left = 1; left < std::min(level, 5); ++left) sum += *GetNeedCount(left);
    return sum;
}

float Item::GetMultiplier(int level) const {
    const float steps[] = {UpAbilValue02, UpAbilValue03, UpAbilValue04, UpAbilValue05};
    float sum = 0;
    for (int reached = 2; reached <= std::min(level, 5); ++reached) sum += steps[reached - 2];
    // Level 1 adds no step and must leave the stat unchanged. Steps of 1.5 and 0.5 make 2 at level
    // 3.
    return sum == 0 ? 1 : sum;
}

Found<const Item> Manager::GetItemByEquipmentType(Define::EnumEquipmentType type) const {
    // The grade is not tested, so the plain row must stand before the Z row.
    return First([type](const Item& item) { return item.EquipmentType == type; });
}

Found<const Item> Manager::GetItemByEquipmentZType(Define::EnumEquipmentType type) const {
    return First([type](const Item& item) { return item.EquipmentType == type && item.Grade == "Z"; });
}

Found<const Item> Manager::GetItemOf(Define::EnumEquipmentType type, int itemID) const {
    // The last two digits decide: 235 cannot awaken, 236 to 239 use the plain row, and 240 uses
    // the Z row.
    if (itemID % 100 < 36) return Answer(nullptr);
    return itemID % 100 < 40 ? GetItemByEquipmentType(type) : GetItemByEquipmentZType(type);
}

}
