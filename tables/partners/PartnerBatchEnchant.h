#pragma once
#include "core/defs/Define.h"
#include "server/data/Chart.h"

namespace BackendData::Chart::PartnerBatchEnchant {

ROW(Cells,
    int StatID;
    Define::StatType StatType;
    float StatAbilValue;  // for each level
    float AppendNeedCount;
    Define::PartnerCountryType PartnerCountryType;
    int NeedItemNum;
    ContentLockType LockContent;
);
struct Item : Cells {
    float GetNeedCount(int level) const { return 1 + AppendNeedCount * float(level); }  // to leave it
};

// The stats of each country's troops.
class Manager : public Base::Table<Item, &Item::StatID> {};

}
namespace Chart {
inline Ref<BackendData::Chart::PartnerBatchEnchant::Manager> PartnerBatchEnchant;
}
