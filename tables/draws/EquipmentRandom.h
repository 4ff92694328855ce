#pragma once
#include "core/defs/Items.h"
#include "server/data/Chart.h"

namespace BackendData::Chart::EquipmentRandom {

ROW(Item,
    ::EquipmentType EquipmentType;
    int RandomLevel;
    int ItemID;
    float Freq01;
);

// The equipment summons: shares of 100 within each kind and level. Level 10 serves combining the last grade.
class Manager : public Base::Rows<Item> {};

}
namespace Chart {
inline Ref<BackendData::Chart::EquipmentRandom::Manager> EquipmentRandom;
}
