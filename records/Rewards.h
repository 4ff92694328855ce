#pragma once
#include "core/defs/Define.h"

// What answers Above::GetRewardItem and Above::GetDungeonReward, as far as no window is needed for it.
namespace Rewards {

// Hands goods, equipment, partners or skills to the record that holds them, and tells what came of it.
// Empty for a count below 1, and for items of any other type.
Map<int, float> Grant(int itemID, float count);

// Of so many clears at a level. pickPartner draws a partner of a grade.
Map<int, float> OfDungeon(EnumDungeonType type, double level, int64_t count, int pickPartner(string_view grade));

}
