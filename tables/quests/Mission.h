/*
 * Declares the mission rows and their table, keyed by MissionID. A row couples a kind of mission
 * and what it counts with the rewards that a claim pays.
 */
#pragma once
#include "core/defs/Goals.h"
#include "server/data/Chart.h"
#include "tables/RewardItem.h"

namespace BackendData::Chart::Mission {

ROW(Item,
    int MissionID;
    Define::MissionType MissionType;
    Define::MissionContentType MissionContentType;
    float RequestCount;  // for each claim
    vector<RewardItemClass> RewardItem;
);

// The daily and the repeating missions.
class Manager : public Base::UniqueTable<Item, &Item::MissionID> {};

}
namespace Chart {
inline Ref<BackendData::Chart::Mission::Manager> Mission;
}
