#pragma once
#include "core/defs/Stats.h"
#include "tables/growth/HorseStat.h"

// What the player's horse gives. Once he has one, asking enters every stat into his record, at level 0.
namespace BackendData::Chart::HorseStat {

float GetStatValue(Define::StatType type);
float GetPVPStatValue(Define::StatType type);

}
