/*
 * Reads skill rows, with their buff and debuff lists, and works out the effects at a given level.
 */
#include "tables/skills/PlayerSkill.h"

#include "tables/Cell.h"

namespace BackendData::Chart::PlayerSkill {

static void ReadList(const Json& from, string_view column, auto& to) {
    // A cell with "None" anywhere in it leaves the list empty.
    if (!Contains(from[column].Text(), "None")) ReadCell(from, column, to);
}

void Read(const Json& from, Item& to) {
    ::Read<Cells>(from, to);
    ReadList(from, "BuffType", to.BuffType);
    ReadList(from, "BuffValue", to.BuffValue);
    ReadList(from, "DebuffType", to.DebuffType);
    ReadList(from, "DebuffValue", to.DebuffValue);
}

vector<Effect> Item::Pair(const vector<string>& types, const vector<float>& values, int level) const {
    vector<Effect> effects;
    // The shorter list sets the end. With a DamageLevelUp of 0.5, level 3 adds 1 to each value.
    // The types are views into the row's strings, so effects must not outlive it.
    for (size_t i = 0; i < std::min(types.size(), values.size()); ++i)
        effects.push_back({types[i], values[i] + Growth(level)});
    return effects;
}

}
