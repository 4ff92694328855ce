#pragma once
#include "tables/quests/Achievement.h"

// How far the player has come towards an achievement.
namespace BackendData::Chart::Achievement {

double GetProgress(const Item& item);
inline bool IsReached(const Item& item) { return GetProgress(item) >= item.RequestCount; }
bool IsClaimable(const Item& item);  // reached and unclaimed, and those before it are claimed
inline bool IsGetAnyoneReward() { return Any(Chart::Achievement->List(), IsClaimable); }

// Nothing in the game calls these yet.
string GetProgressText(const Item& item);  // 12/20; never beyond the goal

}
