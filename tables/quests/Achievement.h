#pragma once
#include "core/defs/Goals.h"
#include "server/data/Chart.h"
#include "tables/RewardItem.h"

namespace BackendData::Chart::Achievement {

ROW(Item,
    int AchievementID;
    Define::AchievementType AchievementType;
    Define::AchievementContentType AchievementContentType;
    string AchievementName;
    double RequestCount;
    vector<int> NeedIDs;  // achievements to be claimed before it; 0: none
    vector<RewardItemClass> RewardItem;
);

// Goals of a whole career, each paid once.
class Manager : public Base::UniqueTable<Item, &Item::AchievementID> {};

}
namespace Chart {
inline Ref<BackendData::Chart::Achievement::Manager> Achievement;
}
