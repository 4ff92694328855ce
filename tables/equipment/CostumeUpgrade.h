#pragma once
#include "core/defs/Stats.h"
#include "server/data/Chart.h"

namespace BackendData::Chart::CostumeUpgrade {

ROW(Item,
    int StatID;
    Define::StatType StatType;
    float UpgradeAbilValue01 = 0;
    float UpgradeAbilValue02 = 0;
    float UpgradeAbilValue03 = 0;
    int UpgradePer01 = 0;
    int UpgradePer02 = 0;
    int UpgradePer03 = 0;
    int UpgradeItem01 = 0;
    int UpgradeItem02 = 0;
    float UpgradeNeed0101 = 0;
    float UpgradeNeed0102 = 0;
    float UpgradeNeed0103 = 0;
    float UpgradeNeed0201 = 0;
    float UpgradeNeed0202 = 0;
    float UpgradeNeed0203 = 0;
);

// The three awakening steps of a costume: a row of multipliers for each stat. Costs and odds stand in the first row.
class Manager : public Base::Table<Item, &Item::StatID, Base::SameKey::LastWins> {
public:
    using Table::GetItem;
    Found<const Item> GetItem(Define::StatType type) const {
        return Last([type](const Item& item) { return item.StatType == type; });
    }
    float GetStatValue(Define::StatType type, int step) const;  // the multiplier

    // Of the attempt that reaches a step. Any but 1 to 3 costs more than anybody has, and fails.
    float GetNeedValue01(int step) const;  // feathers
    float GetNeedValue02(int step) const;  // dyes
    int GetSuccess(int step) const;        // percent

    // Nothing in the game calls these yet.
    int GetFail(int step) const { return 100 - GetSuccess(step); }
};

}
namespace Chart {
inline Ref<BackendData::Chart::CostumeUpgrade::Manager> CostumeUpgrade;
}
