#pragma once
#include "core/defs/Items.h"
#include "core/defs/Stats.h"
#include "tables/equipment/Dragon.h"

// What the player's dragons give: 0 before the first attempt to evolve.
namespace BackendData::Chart::Dragon {

float GetStatValue(Define::DragonType dragon, Define::StatType type);

// Nothing in the game calls these yet.
float GetStatNextValue(Define::DragonType dragon, Define::StatType type);  // a level higher

}
