#include "records/sums/RankStat.h"

#include "records/profile/UserData.h"
#include "tables/growth/Rank.h"

namespace BackendData::Chart::RankStat {

bool IsCheckOkLevelUp(int statID) {
    auto next = Chart::Rank->GetItem(UserData->Rank + 1);
    auto stat = UserData->GetRankStatData(statID);
    return next && (!stat || stat->RankStatLevel < next->UnlockLevel);
}

double GetNeedCount(int statID) {
    auto stat = UserData->GetRankStatData(statID);
    return Chart::RankStat->GetNeedCount(int64_t(stat ? stat->RankStatLevel : 0) + 1, UserData->Rank);
}

bool IsCheckOkNeedItem(double money) { return money >= 0 && money <= UserData->Crystal; }

bool IsAnyStatLevelUp() {
    return Any(Chart::RankStat->List(), [](const Item& item) {
        return IsCheckOkLevelUp(item.RankStatID) && IsCheckOkNeedItem(GetNeedCount(item.RankStatID));
    });
}

}
