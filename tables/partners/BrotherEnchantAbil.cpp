/*
 * Finds a country's bond stages: the one that a total level has reached, the next and the highest.
 */
#include "tables/partners/BrotherEnchantAbil.h"

namespace BackendData::Chart::BrotherEnchantAbil {

// Takes the last match, so a country's rows must rise in NeedLevel: with needs of 10 and 20, a
// total of 15 gives the first one's Level.
int Manager::GetNowLevel(int totalLevel, Define::PartnerCountryType country) const {
    auto reached =
        Last([&](const Item& item) { return item.PartnerCountryType == country && item.NeedLevel <= totalLevel; });
    return reached ? reached->Level : 0;
}

Found<const Item> Manager::GetNextItem(int totalLevel, Define::PartnerCountryType country) const {
    // Nothing is found once the last stage is reached.
    return First([&](const Item& item) { return item.PartnerCountryType == country && item.NeedLevel > totalLevel; });
}

Found<const Item> Manager::GetMaxItem(Define::PartnerCountryType country) const {
    return First([&](const Item& item) { return item.PartnerCountryType == country && item.Level == item.MaxLevel; });
}

}
