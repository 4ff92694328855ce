#pragma once
#include "tables/equipment/SoleStat.h"

namespace BackendData::Chart::SoleStat {

bool GetIsOpenSoleRune(int itemID);  // by the player's rune points

}
