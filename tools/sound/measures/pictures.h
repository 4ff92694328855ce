#pragma once
#include "tools/sound/measures/measures.h"

// A picture of each piece of music, and sheets of effects; prints which effect is where. A tile shows the wave, and
// below it the spectrum from 60 Hz to 16 kHz with dots at 100 Hz, 1 kHz and 10 kHz.
void WritePictures(const vector<Measured>& all, const fs::path& folder);
