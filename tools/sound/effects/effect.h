#pragma once
#include "tools/sound/effects/recipe.h"

Stereo MakeEffect(const Recipe& recipe);
