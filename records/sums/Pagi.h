#pragma once
#include "core/defs/Stats.h"
#include "tables/growth/Pagi.h"

namespace BackendData::Chart::Pagi {

double GetStatValueByType(Define::StatType type);  // at the player's level; never raised, it gives its StatValue

double GetPVPStatValueByType(Define::StatType type);

}
