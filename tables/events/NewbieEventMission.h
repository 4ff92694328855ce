/*
 * Defines missions that are tied to an event day and gives them a shared handle. The lookups come
 * from DayMissions, to which this table adds nothing.
 */
#pragma once
#include "core/defs/Goals.h"
#include "server/data/Chart.h"
#include "tables/events/DayMissions.h"

namespace BackendData::Chart::NewbieEventMission {

ROW(Item,
    int MissionID;
    Define::NewbieEventMissionContentType MissionContentType;
    int64_t RequestCount;
    int EventDay;
    vector<RewardItemClass> RewardItem;
    int EventNum;
);

// The newcomer's first week.
class Manager : public DayMissions<Item> {};

}
namespace Chart {
inline Ref<BackendData::Chart::NewbieEventMission::Manager> NewbieEventMission;
}
