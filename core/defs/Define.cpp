/*
 * Tells stat names from other texts, using the member names that ENUM keeps for StatType.
 */
#include "core/defs/Define.h"

bool Define::IsStatType(string_view type) {
    const auto& stats = NamesOf(StatType::None).members;
    // The projection compares names only; a text that no member bears yields end().
    auto found = std::ranges::find(stats, type, &EnumNames::Member::name);
    return found != stats.end() && StatType(found->value) != StatType::None;
}
