#pragma once
#include "core/defs/Stats.h"
#include "tables/growth/Book.h"

// What the player's books give. Asking for a stat enters it into his record, at level 0.
namespace BackendData::Chart::Book {

double GetStatValue(Define::StatType type);
double GetStatValueNextByType(Define::StatType type);
float GetPVPStatValue(Define::StatType type);

}
