#pragma once
#include "tables/growth/BookRank.h"

namespace BackendData::Chart::BookRank {

float GetStatValue(Define::StatType type);  // of the player's book rank

float GetPVPStatValue(Define::StatType type);

}
