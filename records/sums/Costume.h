#pragma once
#include "tables/equipment/Costume.h"

namespace BackendData::Chart::Costume {

float GetCostumeGetStatValue(Define::StatType type);  // of all that the player owns, worn or not

}
