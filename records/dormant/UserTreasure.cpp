/*
 * Finds treasures by id in a plain list and raises their count or level. Adding merges into an
 * existing entry, which keeps one entry for each id added; a new one starts at level 0.
 */
#include "records/dormant/UserTreasure.h"

#include "records/Amounts.h"

namespace BackendData::GameData {

void UserTreasure::SetServerDataToLocal(const Json& row) {
    // A row without this column leaves the list as it is.
    if (row.Has("TreasureList")) Record::SetServerDataToLocal(row);
}

TreasureData* UserTreasure::GetTreasure(int id) {
    auto treasure = std::ranges::find(TreasureList, id, &TreasureData::TreasureID);
    return treasure == TreasureList.end() ? nullptr : &*treasure;
}

void UserTreasure::AddTreasure(int id, int count) {
    MarkChanged();
    if (auto* treasure = GetTreasure(id)) Gain(treasure->TreasureCount, count);
    else TreasureList.Add({.TreasureID = id, .TreasureCount = count});
}

void UserTreasure::EnchantTreasure(int id) {
    MarkChanged();
    if (auto* treasure = GetTreasure(id)) Gain(treasure->TreasureLevel, 1);
}

}
