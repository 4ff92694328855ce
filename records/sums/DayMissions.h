#pragma once
#include "records/equipment/UserEquipment.h"
#include "records/reward/UserReward.h"
#include "tables/events/DayMissions.h"

// The claims of both tables of missions that open day by day. Each has a GetProgress of its own beside its rows.
namespace BackendData::Chart {

// Both tables name the summons alike, each in an enumeration of its own.
template <class Kind> int64_t SummonsOf(Kind kind) {
    switch (kind) {
        case Kind::WeaponSpawn: return UserEquipment->WeaponSpawnCount;
        case Kind::AmulletSpawn: return UserEquipment->AmulletSpawnCount;
        case Kind::RingSpawn: return UserEquipment->RingSpawnCount;
        case Kind::BraceletSpawn: return UserEquipment->BraceletSpawnCount;
        default: return 0;
    }
}

template <class Item> bool IsMissionReached(const DayMissions<Item>& table, int missionID) {
    auto mission = table.GetItem(missionID);
    return mission && GetProgress(*mission) >= mission->RequestCount;
}

template <class Item> int CountClaimedMissions(const DayMissions<Item>& table) {
    return Sum(table.List(), [&](const Item& row) {
        return int(table.IsMission(row) && UserReward->IsAlreadyGetNewbieEventReward(row.MissionID));
    });
}

template <class Item> vector<int> ClaimableRewards(const DayMissions<Item>& table) {
    int claimed = CountClaimedMissions(table);
    vector<int> ids;
    for (const Item& row : table.List())
        if (!UserReward->IsAlreadyGetNewbieEventReward(row.MissionID) &&
            (table.IsMission(row) ? GetProgress(row) : claimed) >= row.RequestCount &&
            UserReward->IsOpenNewbieRewardDay(row.EventDay))
            ids.push_back(row.MissionID);
    return ids;
}

}
