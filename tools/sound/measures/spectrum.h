#pragma once
#include "tools/sound/signal/wave.h"

Wave Mono(const Stereo& sound);

// The power around a sample, by frequency: entry n is n * sampleRate / size Hz. The size is a power of two.
vector<double> SpectrumAt(const Wave& wave, size_t middle, size_t size);
