#pragma once
#include "tools/sound/measures/measures.h"

// Forty seconds as players hear them at full volume: music, blows, skills, money, a button held down.
Stereo PlayFight(const vector<Measured>& all);
