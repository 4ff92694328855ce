#pragma once
#include "core/defs/Stats.h"
#include "tables/partners/BrotherEnchantAbil.h"

namespace BackendData::Chart::BrotherEnchantAbil {

float GetStatValue(Define::StatType type);  // of all bond stages that the player has reached

float GetPVPStatValue(Define::StatType type);

}
