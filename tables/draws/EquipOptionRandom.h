/*
 * Sets up the shared option table for equipment, with a row type of its own because the key is
 * OptionID.
 */
#pragma once
#include "core/defs/Stats.h"
#include "tables/draws/OptionTable.h"

namespace BackendData::Chart::EquipOptionRandom {

// OptionTable reads Percent, Grade, StatType, MinValue and MaxValue by these names.
ROW(Item,
    int OptionID;
    float Percent;  // its share of 100
    string Grade;
    Define::StatType StatType;
    float MinValue;
    float MaxValue;
);

// The options of equipment.
class Manager : public OptionTable<Item, &Item::OptionID> {
public:
    // Maximum values come from grade S here.
    Manager() : OptionTable("S") {}
};

}
namespace Chart {
inline Ref<BackendData::Chart::EquipOptionRandom::Manager> EquipOptionRandom;
}
