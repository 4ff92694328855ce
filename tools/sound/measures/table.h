#pragma once
#include "tools/sound/measures/measures.h"

// Prints the measures, and marks what breaks a rule of docs/sound.md. True when nothing does.
bool PrintTable(const vector<Measured>& all);
