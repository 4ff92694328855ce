/*
 * Keeps the missions of different events in one table, where EventNum tells them apart and
 * MissionID finds a single one.
 */
#pragma once
#include "core/defs/Goals.h"
#include "server/data/Chart.h"
#include "tables/RewardItem.h"

namespace BackendData::Chart::BlossomEventMission {

ROW(Item,
    int MissionID;
    string MissionContent;
    Define::EventMissionContentType MissionContentType;
    Define::MissionType MissionType;
    int64_t RequestCount;
    vector<RewardItemClass> RewardItem;
    int EventNum;
);

// The missions of the daily and the seasonal event.
class Manager : public Base::Table<Item, &Item::MissionID> {
public:
    // The numbers come in table order, and an event without missions gives an empty list.
    vector<int> GetItemList(int eventNum) const {
        vector<int> ids;
        for (const Item& item : List())
            if (item.EventNum == eventNum) ids.push_back(item.MissionID);
        return ids;
    }
};

}
namespace Chart {
inline Ref<BackendData::Chart::BlossomEventMission::Manager> BlossomEventMission;
}
