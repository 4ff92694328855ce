#pragma once
#include "core/defs/Items.h"
#include "core/defs/Stats.h"
#include "server/data/Chart.h"

namespace BackendData::Chart::Dragon {

ROW(Item,
    Define::DragonType DragonType;
    int Step;
    string Name;
    float UpgradeNeedCount;  // evolution stones for an attempt
    int MaxUpgradeCount;  // failures after which it is sure
    float UpgraderPer;  // percent
    int LevelNeedCount;
    int MaxLevel;
    int UnlockAbilCount;
    Define::StatType AbilType01;
    Define::StatType AbilType02;
    float AbilValue01;  // for each level above the step's base
    float AbilValue02;
);

// The five dragons, each in four steps. Levels count on from step to step.
class Manager : public Base::Rows<Item> {
public:
    Found<const Item> GetItem(Define::DragonType dragon, int step) const;
    int GetBaseLevel(Define::DragonType dragon, int step) const;  // from which the abilities of the step count
    float StatValueAt(Define::DragonType dragon, Define::StatType type, int step, int level) const;
    int64_t GetLevelUpCost(Define::DragonType dragon, int step, int level) const;
};

}
namespace Chart {
inline Ref<BackendData::Chart::Dragon::Manager> Dragon;
}
