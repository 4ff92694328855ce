/*
 * Declares the rows of a draw, keyed by RandomNum with a percentage each, and the global handle
 * through which they are read.
 */
#pragma once
#include "core/defs/Items.h"
#include "server/data/Chart.h"

namespace BackendData::Chart::AppointmentRandom {

ROW(Item,
    int RandomNum;
    int ItemNum;
    float RewardCount;
    float percent;
    Define::ItemType RewardItemType;
);

// What domestic points draw: shares of 100.
class Manager : public Base::Table<Item, &Item::RandomNum> {};

}
namespace Chart {
inline Ref<BackendData::Chart::AppointmentRandom::Manager> AppointmentRandom;
}
