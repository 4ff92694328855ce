#pragma once
#include "core/defs/Items.h"
#include "core/defs/Stats.h"
#include "server/data/Chart.h"

namespace BackendData::Chart::EquipmentChowal {

ROW(Cells,
    int ChowalID;
    string Grade = "";
    Define::EnumEquipmentType EquipmentType;
    int NeedChowalCount02;
    int NeedChowalCount03;
    int NeedChowalCount04;
    int NeedChowalCount05;
    int ChowalMaxLevel;
    Define::StatType UpAbilType02;
    Define::StatType UpAbilType03;
    Define::StatType UpAbilType04;
    Define::StatType UpAbilType05;
    float UpAbilValue02;  // the whole multiplier at level 2; the others add to it
    float UpAbilValue03;
    float UpAbilValue04;
    float UpAbilValue05;
);
struct Item : Cells {
    std::optional<int> GetNeedCount(int level) const;  // spare copies to leave it; none when there is no further step
    int GetSpentCount(int level) const;                // all copies that reaching it took
    float GetMultiplier(int level) const;              // of the worn effect
};

// The awakening of top-grade equipment, from level 1 to 5: for each slot a plain row, then one for grade Z.
class Manager : public Base::Table<Item, &Item::ChowalID> {
public:
    // Stats read the plain row, those of Z items as well.
    Found<const Item> GetItemByEquipmentType(Define::EnumEquipmentType type) const;
    Found<const Item> GetItemByEquipmentZType(Define::EnumEquipmentType type) const;
    // The row for an item's costs and previews; none when it cannot awaken.
    Found<const Item> GetItemOf(Define::EnumEquipmentType type, int itemID) const;
};

}
namespace Chart {
inline Ref<BackendData::Chart::EquipmentChowal::Manager> EquipmentChowal;
}
