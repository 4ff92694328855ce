/*
 * Gathers the six numbered groups of ability cells into slots, so that the other methods can loop
 * over them or pick one by index. GetStatValue adds up slots of a single row, while the methods of
 * Manager first search the list for the costume.
 */
#include "tables/equipment/Costume.h"

namespace BackendData::Chart::Costume {

std::array<Slot, 6> Item::Slots() const {
    return {{{GetAbilType01, GetAbilValue01, PlusAbilValue01, Abil01Open},
             {GetAbilType02, GetAbilValue02, PlusAbilValue02, Abil02Open},
             {GetAbilType03, GetAbilValue03, PlusAbilValue03, Abil03Open},
             {GetAbilType04, GetAbilValue04, PlusAbilValue04, Abil04Open},
             {GetAbilType05, GetAbilValue05, PlusAbilValue05, Abil05Open},
             {GetAbilType06, GetAbilValue06, PlusAbilValue06, Abil06Open}}};
}

float Item::GetStatValue(Define::StatType type, int level) const {
    float sum = 0;
    if (IsRankItem) return sum;
    for (const Slot& slot : Slots())
        if (slot.type == type && slot.openLevel <= level) sum += slot.GetValue(level);
    return sum;
}

Found<const Item> Manager::GetFindRankCostumeItem(int rank) const {
    // NeedCount is a rank only in rank rows; without the first test a price could pass for a rank.
    return Last([rank](const Item& item) { return item.IsRankItem && item.NeedCount == rank; });
}

vector<int> Manager::GetUnlockAbilLevels(int costumeID) const {
    vector<int> levels;
    for (const Item& item : List())
        if (item.CostumeID == costumeID)
            for (const Slot& slot : item.Slots()) levels.push_back(slot.openLevel);
    return levels;
}

Slot Manager::SlotOf(int costumeID, int slot) const {
    auto first = First([costumeID](const Item& item) { return item.CostumeID == costumeID; });
    return first && slot >= 0 && slot < 6 ? first->Slots()[slot] : Slot{};
}

}
