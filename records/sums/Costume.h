#pragma once
#include "core/defs/Stats.h"
#include "tables/equipment/Costume.h"

namespace BackendData::Chart::Costume {

float GetCostumeGetStatValue(Define::StatType type);  // of all that the player owns, worn or not

float GetPVPCostumeGetStatValue(Define::StatType type);  // awakenings do not count for the opponent

}
