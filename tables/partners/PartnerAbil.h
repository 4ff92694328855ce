#pragma once
#include "core/defs/Stats.h"
#include "server/data/Chart.h"

namespace BackendData::Chart::PartnerAbil {

ROW(Item,
    int AbilID;
    string Grade;
    float Percent;
    Define::StatType StatType;
    double Value;
);

// Abilities of partners by grade. No rule reads them.
class Manager : public Base::Table<Item, &Item::AbilID> {};

}
namespace Chart {
inline Ref<BackendData::Chart::PartnerAbil::Manager> PartnerAbil;
}
