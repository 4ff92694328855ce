#pragma once
#include "core/defs/Stats.h"
#include "server/data/Chart.h"

namespace BackendData::Chart::PartnerCost {

ROW(Item,
    int AbilID;
    int BatchNeedCost;
    float BatchAbil;
    Define::StatType StatType;
);

// Bonuses for the summed cost of the deployed partners.
class Manager : public Base::Table<Item, &Item::AbilID> {
public:
    float GetBatchAbil(int costPoints) const {  // of all tiers reached
        float sum = 0;
        for (const Item& item : List())
            if (item.BatchNeedCost <= costPoints) sum += item.BatchAbil;
        return sum;
    }
};

}
namespace Chart {
inline Ref<BackendData::Chart::PartnerCost::Manager> PartnerCost;
}
