/*
 * Decides whether a rank stat can be raised and at what price, from the player's rank, the stat's
 * level and his crystals.
 */
#include "records/sums/RankStat.h"

#include "records/profile/UserData.h"
#include "server/data/ConstValue.h"
#include "server/data/Formulas.h"
#include "tables/growth/Rank.h"

namespace BackendData::Chart::RankStat {

// At the last rank there is no next row, so nothing can be raised. A stat without a record counts
// as level 0.
bool IsCheckOkLevelUp(int statID) {
    auto next = Chart::Rank->GetItem(UserData->Rank + 1);
    auto stat = UserData->GetRankStatData(statID);
    return next && (!stat || stat->RankStatLevel < next->UnlockLevel);
}

// The table's bands end at level 1300.
double GetNeedCount(int statID) {
    auto stat = UserData->GetRankStatData(statID);
    double next = (stat ? stat->RankStatLevel : 0) + 1.0;
    if (UserData->Rank < 7 || next <= 1300 || ::Chart::ConstValue->GetValue(Const::CONST_RANK_NEED_CHANGE, 0) == 0)
        return Chart::RankStat->NeedCountAt(int64_t(next), UserData->Rank);
    // For level 2000 the constant is multiplied by 2000 - 500 + 3 * 100 = 1800; up to level 1900
    // the last part adds nothing.
    return Define::Util::GetExpressionValue(Define::ExpressionType::RankNeedCount, float(next)) +
           ::Chart::ConstValue->GetValue(Const::CONST_RANK_NEED_1300) * (next - 500 + 3 * std::max(next - 1900, 0.0));
}

// A negative price is refused.
bool IsCheckOkNeedItem(double money) { return money >= 0 && money <= UserData->Crystal; }

bool IsAnyStatLevelUp() {
    return Any(Chart::RankStat->List(), [](const Item& item) {
        return IsCheckOkLevelUp(item.RankStatID) && IsCheckOkNeedItem(GetNeedCount(item.RankStatID));
    });
}

}
