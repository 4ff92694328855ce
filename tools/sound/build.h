#pragma once
#include "tools/sound/catalogue.h"

// Makes the folder hold these tracks and no others. Renders only those that the user's cache lacks.
void Build(const vector<Track>& tracks, const fs::path& folder);
