/*
 * Works out what equipment adds to the stats and puts on a better item when there is one. The stat
 * getters hand this record's lists to Build, the runes together with the total sole points. For
 * wearing, items within a kind's id range are compared by their main value at their level, raised
 * by awakening.
 */
#include "records/Build.h"
#include "records/equipment/UserEquipment.h"
#include "tables/equipment/EquipmentChowal.h"

namespace BackendData::GameData {

using Define::StatType;

float UserEquipment::GetGetEquipStat(StatType type) const { return Build::OwnedStat(EquipmentList, type); }
float UserEquipment::GetEquipEquipStat(StatType type) const { return Build::WornStat(EquipmentList, type); }
float UserEquipment::GetOptionStat(StatType type) const { return Build::OptionStat(EquipmentList, ItemOptions, type); }
float UserEquipment::GetRuneStatValue(StatType type) const {
    return Build::RuneFactor(SoleRuneDatas, GetTotalSolePoint(), type);
}

static bool IsInRange(const ItemData& item, UserEquipment::Kind kind) {
    int first = IDsPerKind * int(kind);
    // Both ends are left out: with kind number 2 and a width of 100, ids 201 to 299 would belong.
    // None takes in every item.
    return kind == UserEquipment::Kind::None || (item.ItemID > first && item.ItemID < first + IDsPerKind);
}

// What items are compared by; none without a design row.
static std::optional<double> WorthOf(const ItemData& item) {
    auto row = Chart::Equipment->GetItem(item.ItemID);
    if (!row) return {};
    double worth = row->GetMainValue(item.ItemLevel);
    // Below awakening level 2 no multiplier is looked up.
    if (item.ChowalLevel < 2) return worth;
    auto steps = Chart::EquipmentChowal->GetItemOf(row->EquipmentType, item.ItemID);
    float factor = steps ? steps->GetMultiplier(item.ChowalLevel) : 1;
    // A factor of 0 or less is ignored, so it cannot wipe out the item's worth.
    return factor > 0 ? worth * factor : worth;
}

// The first of the best that beat what is worn.
const ItemData* UserEquipment::BetterItem(Kind kind) const {
    double bestWorth = 0;
    // With nothing worn, or a worn item without a design row, the mark to beat is 0.
    for (auto& item : EquipmentList)
        if (item.ItemIsEquip && IsInRange(item, kind)) bestWorth = WorthOf(item).value_or(0);
    const ItemData* best = nullptr;
    for (auto& item : EquipmentList) {
        if (item.ItemIsEquip || !IsInRange(item, kind)) continue;
        if (auto worth = WorthOf(item); worth && *worth > bestWorth) {
            best = &item;
            bestWorth = *worth;
        }
    }
    return best;
}

bool UserEquipment::AutoBetterEquipment(Kind kind) {
    auto* best = BetterItem(kind);
    if (!best) return false;
    // Reached only once a better item is found, so a vain search leaves what is worn in place.
    for (auto& item : EquipmentList)
        if (IsInRange(item, kind)) item.ItemIsEquip = false;
    EquipItem(best->ItemID, kind);
    return true;
}

}
