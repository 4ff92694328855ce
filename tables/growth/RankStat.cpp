#include "tables/growth/RankStat.h"

#include "server/data/ConstValue.h"
#include "server/data/Formulas.h"

namespace BackendData::Chart::RankStat {

double Manager::GetNeedCount(int64_t nextLevel, int rank) const {
    double base = Define::Util::GetExpressionValue(Define::ExpressionType::RankNeedCount, float(nextLevel));
    if (rank < 6) return base;
    bool isBanded = rank > 6 || ::Chart::ConstValue->GetValue("CONST_RANK_NEED_CHANGE", 0) == 0;
    if (!isBanded || nextLevel <= 850) return base + double(100 * (nextLevel - 500));
    int64_t band = std::min<int64_t>((nextLevel - 1) / 50 * 50, 1250);
    return base + ::Chart::ConstValue->GetValue(Text("CONST_RANK_NEED_{0}", band)) * float(nextLevel - 500);
}

}
