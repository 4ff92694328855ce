#pragma once
#include "core/defs/Stats.h"
#include "server/data/Chart.h"

namespace BackendData::Chart::Training {

ROW(Item,
    int StatID;
    string StatName;
    float GrowingStat;
    Define::StatType StatType;
    string UIImageName;
    Sprite ItemSprite COLUMN(UIImageName);
    float Gold;
    float GrowingGold;
    int MaxLevel;  // 0 or less: no cap
    string Condition;  // "Max": training ConditionID is at its cap; "Rank": the lord holds that rank
    int ConditionID;
);

// The stats that are raised with gold. What a level costs is Define::Util::GetTrainingNeedValue.
class Manager : public Base::Table<Item, &Item::StatID> {
public:
    float GetStatValue(int itemID, int64_t itemLevel) const {
        auto item = GetItem(itemID);
        return item ? item->GrowingStat * float(itemLevel) : 0;
    }
    float GetNeedLevelUpCount(int itemID, int64_t itemLevel) const {  // by the table's own columns; -1 without a row
        auto item = GetItem(itemID);
        return item ? item->Gold * std::pow(item->GrowingGold, float(std::max<int64_t>(itemLevel, 0))) : -1;
    }
};

}
namespace Chart {
inline Ref<BackendData::Chart::Training::Manager> Training;
}
