/*
 * Measures summon missions by the player's counters and leaves goals and claims to the shared
 * templates.
 */
#include "records/sums/SpawnEventMission.h"

#include "records/sums/DayMissions.h"

namespace BackendData::Chart::SpawnEventMission {

// A kind other than the four summons gives 0.
int64_t GetProgress(const Item& mission) { return SummonsOf(mission.MissionContentType); }

bool IsGetMissionReward(int missionID) { return IsMissionReached(*Chart::SpawnEventMission, missionID); }
int GetClearMissionCount() { return CountClaimedMissions(*Chart::SpawnEventMission); }
vector<int> GetAllReward() { return ClaimableRewards(*Chart::SpawnEventMission); }

}
