#pragma once
#include "tables/growth/Training.h"

namespace BackendData::Chart::Training {

bool IsStatLevelUpPossible(int itemID);  // it is open, below its cap, and the player has the gold
bool IsStatLevelUpPossibleAnything();

}
