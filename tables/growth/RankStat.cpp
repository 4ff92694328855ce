/*
 * Prices the next level of a rank stat: a base from a formula and, from rank 6, a surcharge that
 * scales with the levels above 500.
 */
#include "tables/growth/RankStat.h"

#include "server/data/ConstValue.h"
#include "server/data/Formulas.h"

namespace BackendData::Chart::RankStat {

double Manager::NeedCountAt(int64_t nextLevel, int rank) const {
    double base = Define::Util::GetExpressionValue(Define::ExpressionType::RankNeedCount, float(nextLevel));
    if (rank < 6) return base;
    // Rank 6 uses the bands only while this constant is 0; higher ranks use them regardless.
    bool isBanded = rank > 6 || ::Chart::ConstValue->GetValue(Const::CONST_RANK_NEED_CHANGE, 0) == 0;
    if (!isBanded || nextLevel <= 850) return base + double(100 * (nextLevel - 500));
    static constexpr Const::Key bands[] = {
        Const::CONST_RANK_NEED_850,  Const::CONST_RANK_NEED_900,  Const::CONST_RANK_NEED_950,
        Const::CONST_RANK_NEED_1000, Const::CONST_RANK_NEED_1050, Const::CONST_RANK_NEED_1100,
        Const::CONST_RANK_NEED_1150, Const::CONST_RANK_NEED_1200, Const::CONST_RANK_NEED_1250};
    // Bands span 50 levels and the last is open-ended: level 1000 gives 149 / 50 = 2, while 1400
    // gives 10 and is cut to 8.
    size_t band = std::min(size_t(nextLevel - 851) / 50, std::size(bands) - 1);
    return base + ::Chart::ConstValue->GetValue(bands[band]) * float(nextLevel - 500);
}

}
