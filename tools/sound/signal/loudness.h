#pragma once
// Loudness in LUFS, as EBU R128 measures it.
#include "tools/sound/signal/wave.h"

Wave AsHeard(const Wave& wave);  // weighted like the ear

double LoudestMoment(const Stereo& sound);  // of 400 ms
double WholeLoudness(const Stereo& sound);  // without its pauses
double TruePeak(const Stereo& sound);       // as a gain; also between the samples
