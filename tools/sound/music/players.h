#pragma once
// Each plays one voice of a score, a little unevenly, as people do.
#include "tools/sound/music/score.h"

Wave PlayFont(const Score& score, const Voice& voice, double detune, Chance& chance);
Wave PlaySilk(const Score& score, const Voice& voice, Chance& chance);
Wave PlayDrums(const Score& score, const Voice& voice, Chance& chance);
