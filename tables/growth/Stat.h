#pragma once
#include "core/defs/Stats.h"
#include "server/data/Chart.h"

namespace BackendData::Chart::Stat {

ROW(Item,
    int StatID;
    string StatName;
    Define::StatType StatType;
    float BaseStat;
    float GrowingStat;
    string UIImageName;
    Sprite ItemSprite COLUMN(UIImageName);
    int MaxLevel;
    int64_t NeedCount;  // points for one level
    int64_t UnlockLevel;  // the lord's level from which it counts
);

// The stats that are raised with stat points.
class Manager : public Base::Table<Item, &Item::StatID> {
public:
    float StatValueAt(int itemID, int64_t itemLevel, int lordLevel) const {
        auto item = GetItem(itemID);
        return item && lordLevel >= item->UnlockLevel ? item->BaseStat + item->GrowingStat * float(itemLevel) : 0;
    }
};

}
namespace Chart {
inline Ref<BackendData::Chart::Stat::Manager> Stat;
}
