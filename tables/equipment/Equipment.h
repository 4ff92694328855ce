/*
 * Holds the cells of a piece of equipment and works out its stats at a level. GetMainValue serves
 * the worn stat, GetOwnedValue the three that count by owning it. Both grow in a straight line
 * from level 1, where the plain value holds, so levels must start at 1.
 */
#pragma once
#include "core/defs/Items.h"
#include "core/defs/Stats.h"
#include "server/data/Chart.h"

namespace BackendData::Chart::Equipment {

ROW(Cells,
    int ItemID;
    string ItemName;
    Define::EnumEquipmentType EquipmentType;
    string ItemGrade;
    int ItemStar;
    Define::StatType MainStatType;  // while it is worn
    float MainStatValue;
    float MainStatPlusValue;
    Define::StatType BaseStatType_01;  // these three while it is owned
    float BaseStatValue_01;
    float BasePlusValue_01;
    Define::StatType BaseStatType_02;
    float BaseStatValue_02;
    float BasePlusValue_02;
    Define::StatType BaseStatType_03;
    float BaseStatValue_03;
    float BasePlusValue_03;
    float AttackRange;
    string ImagePath;
    string EffectImageName;
    int MaxLevel;
    int64_t Price;
    int64_t UpgradePrice;
    int OptionCount;
);
struct Item : Cells {
    // Value 10 and plus 2 give 10 + 2 * 4 = 18 at level 5.
    float GetMainValue(int level) const { return MainStatValue + MainStatPlusValue * float(level - 1); }  // unawakened
    // The tests are separate because several of the three may share a type, and then they add up:
    // 5 with plus 1 and 3 with plus 0 make 8 + 3 = 11 at level 4. A type that the item lacks gives
    // 0.
    float GetOwnedValue(Define::StatType type, int level) const {
        float steps = float(level - 1), sum = 0;
        if (BaseStatType_01 == type) sum += BaseStatValue_01 + BasePlusValue_01 * steps;
        if (BaseStatType_02 == type) sum += BaseStatValue_02 + BasePlusValue_02 * steps;
        if (BaseStatType_03 == type) sum += BaseStatValue_03 + BasePlusValue_03 * steps;
        return sum;
    }
};

// Weapons (from 1), amulets (201), rings (401) and bracelets (601). The next number is the next grade.
class Manager : public Base::UniqueTable<Item, &Item::ItemID> {};

}
namespace Chart {
inline Ref<BackendData::Chart::Equipment::Manager> Equipment;
}
