#pragma once
#include "tables/growth/RankStat.h"

namespace BackendData::Chart::RankStat {

bool IsCheckOkLevelUp(int statID);  // it is below what the next rank asks
double GetNeedCount(int statID);    // crystals for its next level
bool IsCheckOkNeedItem(double money);
bool IsAnyStatLevelUp();

}
