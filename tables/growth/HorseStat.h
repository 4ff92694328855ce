#pragma once
#include "core/defs/Stats.h"
#include "server/data/Chart.h"

namespace BackendData::Chart::HorseStat {

ROW(Cells,
    int StatID;
    string StatName;
    Define::StatType StatType_01;
    Define::StatType StatType_02;
    Define::StatType StatType_03;
    float BaseStatValue_01;
    float BaseStatValue_02;
    float BaseStatValue_03;
    float UpStatValue_01;
    float UpStatValue_02;
    float UpStatValue_03;
    int NeedItemNum;
    int MaxLevel = 300;
    int Upgrade = 0;  // not 0: an awakening stat
);
struct Item : Cells {
    float GetAwakeStatValue(int level) const;
    float GetStatValue(Define::StatType type, int level, int horseRank) const;
};

// The horse's stats. A plain row has three bands of 100 levels, which the horse ranks 1 to 3 open.
class Manager : public Base::Table<Item, &Item::StatID> {
public:
    // Nothing in the game calls these yet.
    float GetAwakeStatValue(int id, int level) const {
        auto item = GetItem(id);
        return item ? item->GetAwakeStatValue(level) : 0;
    }
};

}
namespace Chart {
inline Ref<BackendData::Chart::HorseStat::Manager> HorseStat;
}
