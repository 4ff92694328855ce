/*
 * Finds the grade from the sum of all rank stat levels, for the player and the opponent.
 */
#include "records/sums/RankEmperor.h"

#include "records/Amounts.h"
#include "records/profile/UserData.h"
#include "records/pvp/UserPVPData.h"

namespace BackendData::Chart::RankEmperor {

int GetNowLevel() { return Chart::RankEmperor->GetNowLevel(UserData->GetRankTotalStatLevel()); }
Found<const Item> GetNowLevelItem() { return Chart::RankEmperor->GetNowLevelItem(UserData->GetRankTotalStatLevel()); }
Found<const Item> GetNextLevelItem() { return Chart::RankEmperor->GetNextLevelItem(UserData->GetRankTotalStatLevel()); }

// The opponent's total is added up here: stats at levels 10, 20 and 5 look up the grade for 35.
Found<const Item> GetPVPNowLevelItem() {
    return Chart::RankEmperor->GetNowLevelItem(
        Sum(UserPVPData->RankStatList, [](auto& stat) { return stat.RankStatLevel; }));
}

}
