#pragma once
#include "core/defs/Stats.h"
#include "tables/equipment/SetItem.h"

namespace BackendData::Chart::SetItem {

int GetSetLevel(int setID);  // how many of its pieces the player wears
float GetSetStatValue(Define::StatType type);
float GetPVPSetStatValue(Define::StatType type);

// Nothing in the game calls these yet.
int GetPVPSetLevel(int setID);

}
