#pragma once
#include "core/defs/Stats.h"
#include "server/data/Chart.h"

namespace BackendData::Chart::RankStat {

ROW(Item,
    int RankStatID;
    string StatName;
    float GrowingStat;
    Define::StatType StatType;
    string UIImageName;
    Sprite ItemSprite COLUMN(UIImageName);
    float NeedItem;
    float GrowingItem;
);

// The stats that are raised with crystals, and that earn the next office rank.
class Manager : public Base::Table<Item, &Item::RankStatID> {
public:
    float GetStatValue(int itemID, int64_t itemLevel) const {
        auto item = GetItem(itemID);
        return item ? item->GrowingStat * float(itemLevel) : 0;
    }
    double NeedCountAt(int64_t nextLevel, int rank) const;  // crystals; the same for all stats
};

}
namespace Chart {
inline Ref<BackendData::Chart::RankStat::Manager> RankStat;
}
