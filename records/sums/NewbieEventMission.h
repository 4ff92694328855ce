#pragma once
#include "tables/events/NewbieEventMission.h"

namespace BackendData::Chart::NewbieEventMission {

int64_t GetProgress(const Item& mission);
bool IsGetMissionReward(int missionID);  // its goal is reached
int GetClearMissionCount();              // claimed
vector<int> GetAllReward();              // all that can be claimed now
inline bool IsNotGetHaveReward() { return !GetAllReward().empty(); }
bool GetAllMissionReward();  // nothing is left, on any day

}
