/*
 * Holds the troop stats of each country, with what a level costs and where levels end. The cost
 * comes from the row alone, but the cap is asked of ConstValue at each call, so that table must be
 * loaded by then.
 */
#pragma once
#include "core/defs/Items.h"
#include "core/defs/Locks.h"
#include "core/defs/Stats.h"
#include "server/data/ConstValue.h"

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
    // An AppendNeedCount of 0.5 gives 1 at level 0 and 3 at level 4.
    float GetNeedCount(int level) const { return 1 + AppendNeedCount * float(level); }  // to leave it
    // AttackPlus and HpPlus share one cap and the other stats another, whatever the country.
    int MaxLevel() const {
        bool isBase = StatType == Define::StatType::AttackPlus || StatType == Define::StatType::HpPlus;
        return Truncate<int>(::Chart::ConstValue->GetValue(isBase ? Const::CONST_MAX_BATCH_BASE_ENCHANT_LEVEL
                                                                  : Const::CONST_MAX_BATCH_ENCHANT_LEVEL));
    }
};

// The stats of each country's troops.
class Manager : public Base::Table<Item, &Item::StatID> {};

}
namespace Chart {
inline Ref<BackendData::Chart::PartnerBatchEnchant::Manager> PartnerBatchEnchant;
}
