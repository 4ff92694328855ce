#pragma once
#include "tools/sound/effects/recipe.h"

// One stroke of a layer, at any strength.
Wave PlayLayer(const Layer& layer, double semitonesHigher, Chance& chance);
