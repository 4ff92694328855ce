/*
 * Answers for shares of growth, keeping each looked-up value until the turn changes; buffs bypass
 * that store.
 */
#include "battle/stats/Growth.h"

#include "battle/stats/Buff.h"

double Growth::Value(Source source, Define::StatType type) {
    Known& known = _known.at(size_t(source)).at(size_t(type));
    // Forget() only raises _turn, which makes all stored entries stale at once.
    if (known.turn != _turn) known = {LookUp(source, type), _turn};
    return known.value;
}

double Growth::ValueOf(Term term, Define::StatType type, const Buff* buffs) {
    if (term.type != Define::StatType::None) type = term.type;
    if (term.source != Source::Buffs) return Value(term.source, type);
    return buffs ? buffs->GetBuffValue(type) : 0;
}
