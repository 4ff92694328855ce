#include "records/sums/SpawnEventMission.h"

#include "records/equipment/UserEquipment.h"
#include "records/sums/DayMissions.h"

namespace BackendData::Chart::SpawnEventMission {

int64_t GetProgress(const Item& mission) {
    using enum Define::SpawnEventMissionContentType;
    switch (mission.MissionContentType) {
        case WeaponSpawn: return UserEquipment->WeaponSpawnCount;
        case AmulletSpawn: return UserEquipment->AmulletSpawnCount;
        case RingSpawn: return UserEquipment->RingSpawnCount;
        case BraceletSpawn: return UserEquipment->BraceletSpawnCount;
        case None: break;
    }
    return 0;
}

bool IsGetMissionReward(int missionID) { return IsMissionReached(*Chart::SpawnEventMission, missionID); }
int GetClearMissionCount() { return CountClaimedMissions(*Chart::SpawnEventMission); }
vector<int> GetAllReward() { return ClaimableRewards(*Chart::SpawnEventMission); }

}
