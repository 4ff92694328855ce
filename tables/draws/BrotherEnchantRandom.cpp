/*
 * Computes what raising a bond costs at each level, and the price of a reset from those costs.
 */
#include "tables/draws/BrotherEnchantRandom.h"

#include "core/defs/Lookup.h"

namespace BackendData::Chart::BrotherEnchantRandom {

// With base 10 and step 5, grade S at level 3 needs 10 + 4 * 5 * 2 = 50.
float Item::GetNeedCount(string_view grade) const {
    static const Lookup<string_view, float> factors = {{"C", 1}, {"B", 2}, {"A", 3}, {"S", 4}, {"SS", 6}};
    return BaseNeedCount + factors[grade] * AddGradeCount * float(Level - 1);
}

float Manager::GetNeedResetItem(int level, string_view grade) const {
    float sum = 0;
    // Level 4 sums rows 2 and 3; up to level 2 the result is 0.
    for (int passed = 2; passed < level; ++passed)
        if (auto item = GetItem(passed)) sum += item->GetNeedCount(grade);
    return sum / 3;
}

}
