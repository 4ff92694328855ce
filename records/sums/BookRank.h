#pragma once
#include "core/defs/Stats.h"
#include "tables/growth/BookRank.h"

namespace BackendData::Chart::BookRank {

float GetStatValue(Define::StatType type);  // of the player's book rank

float GetPVPStatValue(Define::StatType type);

}
