#pragma once
#include "core/defs/Constants.h"
#include "tables/draws/BrotherRandom.h"

// A bond has five lines: the base of the partner's grade, and four drawn options.
namespace Bond {

constexpr int unlockLevels[] = {1, Constants::BrotherSecondUnLockLevel, Constants::BrotherThirdUnLockLevel,
                                Constants::BrotherFourUnLockLevel, Constants::BrotherFiveUnLockLevel};

// A line grows over the four levels after it opens.
inline float ValueOf(const Chart::BrotherRandom::Item& option, size_t line, int level) {
    return option.StatAbilValue + option.StatUpValue * float(std::clamp(level - unlockLevels[line], 0, 4));
}

// The last of three equal options counts twice, and the last of four three times.
inline int TimesOf(const vector<int>& options, size_t position) {
    auto copies = std::ranges::count(options, options[position]);
    bool isLast = !std::count(options.begin() + position + 1, options.end(), options[position]);
    return isLast && copies >= 3 ? int(copies - 1) : 1;
}

}
