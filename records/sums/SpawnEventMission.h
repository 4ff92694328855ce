#pragma once
#include "tables/events/SpawnEventMission.h"

namespace BackendData::Chart::SpawnEventMission {

int64_t GetProgress(const Item& mission);  // all summons of its kind that the player has ever made
bool IsGetMissionReward(int missionID);    // its goal is reached
int GetClearMissionCount();                // claimed
vector<int> GetAllReward();                // all that can be claimed now
inline bool IsNotGetHaveReward() { return !GetAllReward().empty(); }

}
