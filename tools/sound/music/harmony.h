#pragma once
#include "tools/sound/music/score.h"

// What can be found wrong in a score without hearing it; a line for each.
vector<string> FaultsOfHarmony(const Score& score);
