#pragma once
#include "core/defs/Constants.h"
#include "records/partner/UserPartnerRow.h"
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
int TimesOf(const BackendData::GameData::PartnerData& partner, size_t position);

}
