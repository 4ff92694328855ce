/*
 * Reads a dragon's stat value at the step and level in the player's record.
 */
#include "records/sums/Dragon.h"

#include "records/account/UserServerData.h"

namespace BackendData::Chart::Dragon {

// Only the level moves ahead: from step 2, level 9, one level more asks for step 2, level 10.
static float ValueAhead(Define::DragonType dragon, Define::StatType type, int levels) {
    auto owned = UserServerData->GetDragonData(dragon);
    return owned ? Chart::Dragon->StatValueAt(dragon, type, owned->NowStep, owned->NowLevel + levels) : 0;
}

float GetStatValue(Define::DragonType dragon, Define::StatType type) { return ValueAhead(dragon, type, 0); }
float GetStatNextValue(Define::DragonType dragon, Define::StatType type) { return ValueAhead(dragon, type, 1); }

}
