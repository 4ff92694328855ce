#pragma once
#include "tables/growth/BookRankReward.h"

// The player's tier of the reward box.
namespace BackendData::Chart::BookRankReward {

int GetNowLevel();
Found<const Item> GetNowLevelItem();
Found<const Item> GetNextLevelItem();

}
