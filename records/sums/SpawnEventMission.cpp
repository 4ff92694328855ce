#include "records/sums/SpawnEventMission.h"

#include "records/equipment/UserEquipment.h"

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

bool IsGetMissionReward(int missionID) {
    auto mission = Chart::SpawnEventMission->GetItem(missionID);
    return mission && GetProgress(*mission) >= mission->RequestCount;
}

}
