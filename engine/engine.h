#pragma once
// All that the game is written with. The build includes it everywhere, precompiled.
#include "engine/base/random.h"
#include "engine/data/files.h"
#include "engine/data/row.h"
#include "engine/device/audio.h"
#include "engine/device/device.h"
#include "engine/motion/tween.h"
#include "engine/scene/game.h"
#include "engine/scene/singleton.h"
#include "engine/ui/widgets.h"
#include "engine/world/physics.h"
