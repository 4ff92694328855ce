#pragma once
#include "server/data/Chart.h"
#include "tables/RewardItem.h"

namespace BackendData::Chart::PartnerSpawnMission {

ROW(Item,
    int MissionID;
    int64_t RequestCount;
    vector<RewardItemClass> RewardItem;
    int EventNum;
);

// Rewards for the partner summons of a season, in rising order.
class Manager : public Base::Table<Item, &Item::MissionID> {
public:
    int64_t GetTotalMissionCount() const { return List().empty() ? 0 : List().back().RequestCount; }
};

}
namespace Chart {
inline Ref<BackendData::Chart::PartnerSpawnMission::Manager> PartnerSpawnMission;
}
