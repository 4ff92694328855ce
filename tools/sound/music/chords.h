#pragma once
#include "tools/sound/music/score.h"

// Adds the chords of a line that begins at this step; answers where it ends.
double ReadChords(Score& score, const string& text, double start);

// Gives a pad three tones of every chord from this step on: those nearest to the ones before.
void LayPad(const Score& score, Voice& pad, double start);
