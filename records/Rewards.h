#pragma once
#include "core/defs/Stages.h"

// The way of a reward into the records. Screens go through RewardManager, which shows what was given.
namespace Rewards {

// Hands an item to the record that holds it, and tells what came of it: what was drawn for an item of chance, feathers
// for a costume that the player has. Empty for a count below 1, and for a number that is no item. It does not save.
Map<int, float> Grant(int itemID, float count);
Map<int, float> Grant(const Map<int, float>& items);  // each of them, and what came of them added up

// Grants, and then tells the screens. What the shop sells as a deed also counts as bought there.
Map<int, float> Give(const Map<int, float>& items, bool isShown);
inline Event<const Map<int, float>& /*granted*/, bool /*isShown*/> OnGiven;

Map<int, float> Draw(const vector<int>& itemIDs, float count);  // so many even draws among them

// Of so many clears at a level.
Map<int, float> OfDungeon(EnumDungeonType type, double level, int64_t count);

}
