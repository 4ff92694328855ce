#pragma once
#include "tools/sound/music/score.h"

// All voices in their hall, as a loop.
Stereo Perform(const Score& score);
