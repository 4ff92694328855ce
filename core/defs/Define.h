#pragma once
#include "core/defs/Goals.h"
#include "core/defs/Items.h"
#include "core/defs/Kinds.h"
#include "core/defs/Locks.h"
#include "core/defs/Skills.h"
#include "core/defs/Stages.h"
#include "core/defs/Stats.h"

// The kinds that tables, records and screens share, a file for each subject. Design tables and stored options hold the
// members' names, so their spelling stays as it is.
namespace Define::Util {
// Nothing in the game calls these yet.
template <Enum T> T StringToEnum(string_view data) { return T(NamesOf(T()).ValueOf(data)); }  // throws for no member
}
