#pragma once
#include "tables/growth/Stat.h"

namespace BackendData::Chart::Stat {

float GetStatValue(int itemID, int64_t itemLevel);  // 0 until the lord has reached its UnlockLevel

float GetPVPStatValue(int itemID, int64_t itemLevel);

}
