#pragma once
#include "core/defs/Goals.h"
#include "tables/quests/Achievement.h"

// Claiming the goals of a career.
namespace Achievements {

// Of each chain the one that is next, or its last when all are claimed.
vector<const Chart::Achievement::Item*> Current(Define::AchievementType type);
bool Claim(const vector<int>& achievementIDs);  // pays what is due of them, in their order, and saves

}
