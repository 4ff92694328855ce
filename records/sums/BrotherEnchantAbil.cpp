/*
 * Adds up the brother bonuses for a stat, with levels from either UserPartner or UserPVPData.
 */
#include "records/sums/BrotherEnchantAbil.h"

#include "records/Amounts.h"
#include "records/partner/UserPartner.h"
#include "records/pvp/UserPVPData.h"

namespace BackendData::Chart::BrotherEnchantAbil {

static float ValueOf(const auto& owner, Define::StatType type) {
    return Sum(Chart::BrotherEnchantAbil->List(), [&](const Item& item) {
        // Rows add up: at level 10, those of one country that need 5 and 10 both count.
        bool counts = item.StatType == type && owner.GetBrotherTotalLevel(item.PartnerCountryType) >= item.NeedLevel;
        return counts ? item.AbilValue : 0;
    });
}

float GetStatValue(Define::StatType type) { return ValueOf(*UserPartner, type); }

float GetPVPStatValue(Define::StatType type) { return ValueOf(*UserPVPData, type); }

}
