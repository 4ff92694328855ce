/*
 * Compares the player's one count of partner summons with the goal of each mission.
 */
#include "records/sums/PartnerSpawnMission.h"

#include "records/event/UserFamiliyEvent.h"

namespace BackendData::Chart::PartnerSpawnMission {

// Reaching the goal exactly is enough, and a claimed mission still answers true; GetAllReward
// leaves those out.
bool IsGetMissionReward(int missionID) {
    auto mission = Chart::PartnerSpawnMission->GetItem(missionID);
    return mission && UserFamiliyEvent->PartnerSpawnCount >= mission->RequestCount;
}

vector<int> GetAllReward() {
    vector<int> ids;
    for (const Item& row : Chart::PartnerSpawnMission->List())
        if (IsGetMissionReward(row.MissionID) && !UserFamiliyEvent->IsAlreadyGetReward(row.MissionID))
            ids.push_back(row.MissionID);
    return ids;
}

}
