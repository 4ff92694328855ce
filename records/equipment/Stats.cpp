#include "records/Amounts.h"
#include "records/equipment/UserEquipment.h"
#include "server/data/Formulas.h"
#include "tables/draws/EquipOptionRandom.h"
#include "tables/equipment/EquipmentChowal.h"
#include "tables/equipment/SoleStat.h"

namespace BackendData::GameData {

float UserEquipment::GetGetEquipStat(Define::StatType type) const {
    return Sum(EquipmentList, [=](auto& item) {
        auto row = Chart::Equipment->GetItem(item.ItemID);
        return row ? row->GetOwnedValue(type, item.ItemLevel) : 0;
    });
}

float UserEquipment::GetEquipEquipStat(Define::StatType type) const {
    return Sum(EquipmentList, [=](auto& item) {
        if (!item.ItemIsEquip) return 0.f;
        auto row = Chart::Equipment->GetItem(item.ItemID);
        if (!row || row->MainStatType != type) return 0.f;
        auto steps = Chart::EquipmentChowal->GetItemByEquipmentType(row->EquipmentType);
        float factor =
            steps && EquipmentStep(item.ItemID) >= FirstChowalStep ? steps->GetMultiplier(item.ChowalLevel) : 1;
        return factor * row->GetMainValue(item.ItemLevel);
    });
}

float UserEquipment::GetOptionStat(Define::StatType type) const {
    vector<int> worn;
    for (auto& item : EquipmentList)
        if (item.ItemIsEquip) worn.push_back(item.ItemID);
    float sum = 0;
    for (auto& line : ItemOptions) {
        if (!std::ranges::count(worn, line.ItemNum)) continue;
        auto row = Chart::EquipOptionRandom->GetItem(line.OptionID);
        if (row && row->StatType == type) sum += line.OptionValue;
    }
    return sum;
}

float UserEquipment::GetRuneStatValue(Define::StatType type) const {
    int points = GetTotalSolePoint();
    float factor = 1;
    for (auto& rune : SoleRuneDatas) {
        auto row = Chart::SoleStat->GetItem(rune.RuneNum);
        if (row && row->StatType == type && row->NeedLevel <= points)
            factor += Define::Util::GetPlusValueAtLevel(rune.RuneLevel, row->StatValue, row->StatLevelUpValue);
    }
    return factor;
}

static bool IsInRange(const ItemData& item, UserEquipment::Kind kind) {
    int first = IDsPerKind * int(kind);
    return kind == UserEquipment::Kind::None || (item.ItemID > first && item.ItemID < first + IDsPerKind);
}

// What items are compared by; none without a design row.
static std::optional<double> WorthOf(const ItemData& item) {
    auto row = Chart::Equipment->GetItem(item.ItemID);
    if (!row) return {};
    double worth = row->GetMainValue(item.ItemLevel);
    if (item.ChowalLevel < 2) return worth;
    auto steps = Chart::EquipmentChowal->GetItemOf(row->EquipmentType, item.ItemID);
    float factor = steps ? steps->GetMultiplier(item.ChowalLevel) : 1;
    return factor > 0 ? worth * factor : worth;
}

// The first of the best that beat what is worn.
const ItemData* UserEquipment::BetterItem(Kind kind) const {
    double bestWorth = 0;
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
    for (auto& item : EquipmentList)
        if (IsInRange(item, kind)) item.ItemIsEquip = false;
    EquipItem(best->ItemID, kind);
    return true;
}

}
