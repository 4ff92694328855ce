#pragma once
#include "core/defs/Items.h"
#include "core/defs/Stats.h"
#include "server/data/Chart.h"

namespace BackendData::Chart::BrotherEnchantAbil {

ROW(Item,
    int StatID;
    int Level;
    Define::PartnerCountryType PartnerCountryType;
    int NeedLevel;
    Define::StatType StatType;
    float AbilValue;
    int MaxLevel;
);

// The bond stages of each country, in rising order. The total level of its sworn brothers reaches them.
class Manager : public Base::Table<Item, &Item::StatID> {
public:
    int GetNowLevel(int totalLevel, Define::PartnerCountryType country) const;  // 0 before the first stage
    Found<const Item> GetNextItem(int totalLevel, Define::PartnerCountryType country) const;
    Found<const Item> GetMaxItem(Define::PartnerCountryType country) const;

    // Nothing in the game calls these yet.
    Found<const Item> FindItem(int id) const { return GetItem(id); }
};

}
namespace Chart {
inline Ref<BackendData::Chart::BrotherEnchantAbil::Manager> BrotherEnchantAbil;
}
