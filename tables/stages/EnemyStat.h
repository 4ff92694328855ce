#pragma once
#include "server/data/Chart.h"

namespace BackendData::Chart::EnemyStat {

ROW(Item,
    int StageLevel;
    double HpRatio;
    double AttackRatio;
    double ExpRatio;
    double MoneyRatio;
);

// Ratios by stage. The fight takes no number from it.
class Manager : public Base::UniqueTable<Item, &Item::StageLevel> {
public:
    Found<const Item> FindItem(int stageLevel) const { return GetItem(stageLevel); }
};

}
namespace Chart {
inline Ref<BackendData::Chart::EnemyStat::Manager> EnemyStat;
}
