#pragma once
#include "core/defs/Stats.h"
#include "server/data/Chart.h"

namespace BackendData::Chart::PlayerSkillCollection {

ROW(Cells,
    int ItemID;
    Define::StatType AbilType;
    float BaseAbilValue;
    float LevelUpAbilValue;
    int MaxLevel;
    string CollectionName;
    vector<int> NeedSkillID;
);
struct Item : Cells {
    float GetValue(int level) const { return level < 1 ? 0 : BaseAbilValue + LevelUpAbilValue * float(level - 1); }
};

// Groups of skills that strengthen the lord when all of them have risen.
class Manager : public Base::Table<Item, &Item::ItemID> {};

}
namespace Chart {
inline Ref<BackendData::Chart::PlayerSkillCollection::Manager> PlayerSkillCollection;
}
