#pragma once
#include "tables/events/PartnerSpawnMission.h"

namespace BackendData::Chart::PartnerSpawnMission {

bool IsGetMissionReward(int missionID);  // its goal is reached
vector<int> GetAllReward();              // all that can be claimed now
inline bool IsNotGetHaveReward() { return !GetAllReward().empty(); }

}
