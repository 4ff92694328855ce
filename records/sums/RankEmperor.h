#pragma once
#include "tables/growth/RankEmperor.h"

// The player's grade as an emperor.
namespace BackendData::Chart::RankEmperor {

int GetNowLevel();
Found<const Item> GetNowLevelItem();
Found<const Item> GetNextLevelItem();
Found<const Item> GetPVPNowLevelItem();

}
