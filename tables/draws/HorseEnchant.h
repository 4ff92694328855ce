#pragma once
#include "server/data/Chart.h"

namespace BackendData::Chart::HorseEnchant {

ROW(Item,
    int Level;
    float Success;  // percent
    float Destroy;
    float NeedItemCount;
);

// The odds and the cost of raising a horse stat. From 301 on the levels serve the awakening stats.
class Manager : public Base::Table<Item, &Item::Level> {};

}
namespace Chart {
inline Ref<BackendData::Chart::HorseEnchant::Manager> HorseEnchant;
}
