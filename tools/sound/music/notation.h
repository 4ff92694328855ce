#pragma once
#include "tools/sound/music/score.h"

// Adds the notes of a line that begins at this step; answers where it ends.
double ReadNotes(const Score& score, Voice& voice, const string& text, double start);

// A pad's line: dynamics, evenly spread over the section.
void ReadSwells(Voice& pad, const string& text, double start, double end);
