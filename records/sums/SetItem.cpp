/*
 * Counts the worn pieces of each set and adds up what the sets give to a stat at those counts, for
 * the player or the opponent.
 */
#include "records/sums/SetItem.h"

#include "records/Amounts.h"
#include "records/equipment/UserEquipment.h"
#include "records/pvp/UserPVPData.h"

namespace BackendData::Chart::SetItem {

// The number of worn pieces is the level: three of four worn make level 3. An unknown set is at 0.
static int LevelOf(const auto& owner, int setID) {
    auto set = Chart::SetItem->GetItem(setID);
    return set ? std::ranges::count_if(set->Pieces(), [&](int id) { return owner.IsEquipItem(id); }) : 0;
}

static float ValueOf(const auto& owner, Define::StatType type) {
    return Sum(Chart::SetItem->List(),
               [&](const Item& set) { return set.GetStatValue(type, LevelOf(owner, set.SetID)); });
}

int GetSetLevel(int setID) { return LevelOf(*UserEquipment, setID); }
float GetSetStatValue(Define::StatType type) { return ValueOf(*UserEquipment, type); }

int GetPVPSetLevel(int setID) { return LevelOf(*UserPVPData, setID); }
float GetPVPSetStatValue(Define::StatType type) { return ValueOf(*UserPVPData, type); }

}
