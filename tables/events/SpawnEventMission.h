#pragma once
#include "core/defs/Goals.h"
#include "server/data/Chart.h"
#include "tables/events/DayMissions.h"

namespace BackendData::Chart::SpawnEventMission {

ROW(Item,
    int MissionID;
    Define::SpawnEventMissionContentType MissionContentType;
    int64_t RequestCount;
    int EventDay;
    vector<RewardItemClass> RewardItem;
    int EventNum;
);

// The first week's equipment summons. Its ids share one list of claims with NewbieEventMission.
class Manager : public DayMissions<Item> {};

}
namespace Chart {
inline Ref<BackendData::Chart::SpawnEventMission::Manager> SpawnEventMission;
}
