#pragma once
#include "core/defs/Goals.h"

// Where the goals of the guide quest are reached. The way on from there is that of the pointers.
namespace QuickMove {

string_view WindowOf(Define::QuestType goal);  // empty for those of the battle screen
vector<Define::QuestType> GoalsIn(string_view window);

}
