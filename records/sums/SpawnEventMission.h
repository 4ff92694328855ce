#pragma once
#include "tables/events/SpawnEventMission.h"

namespace BackendData::Chart::SpawnEventMission {

int64_t GetProgress(const Item& mission);  // all summons of its kind that the player has ever made
bool IsGetMissionReward(int missionID);    // its goal is reached

}
