#pragma once
#include "core/defs/Stages.h"
#include "server/data/Chart.h"

namespace BackendData::Chart::DGStepReward {

ROW(Item,
    int StepID;
    EnumDungeonType DGType;
    int StepNum;
    int RewardItemID;
    float RewardItemCount;
    double RequestCount;  // the best level that earns it
);

// Milestones of the dungeons, each paid once.
class Manager : public Base::Table<Item, &Item::StepID, Base::SameKey::LastWins> {
public:
    vector<const Item*> GetItemByDGType(EnumDungeonType type) const {
        return Where(List(), [type](const Item& item) { return item.DGType == type; });
    }
};

}
namespace Chart {
inline Ref<BackendData::Chart::DGStepReward::Manager> DGStepReward;
}
