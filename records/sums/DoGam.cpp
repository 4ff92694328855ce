/*
 * Filters the collections for a page and adds up the stats of those that are on, for the player or
 * the opponent. The totals are kept in the owner's DogamAbils, so the single-stat getters show a
 * change of level only after the matching GetNowOn call has run.
 */
#include "records/sums/DoGam.h"

#include "records/partner/UserPartner.h"
#include "records/pvp/UserPVPData.h"

namespace BackendData::Chart::DoGam {

vector<const Item*> GetItemByCountry(Define::PartnerRandomCountryType page, EnumDogamOption filter) {
    return Where(Chart::DoGam->List(), [=](const Item& item) {
        if (item.CountryType != page) return false;
        // Off keeps a collection at level 0, since both sides of the comparison are then false.
        return filter == EnumDogamOption::All ||
               (filter == EnumDogamOption::On) == (UserPartner->GetPartnerDogamLevel(item.PartnerList) > 0);
    });
}

// Collections that share a StatType add up in one entry.
static Map<Define::StatType, float> TotalsOf(const auto& owner) {
    Map<Define::StatType, float> totals;
    for (const Item& item : Chart::DoGam->List())
        if (int level = owner.GetPartnerDogamLevel(item.PartnerList); level > 0)
            totals[item.StatType] += Chart::DoGam->GetDogamStatValue(item.DoGamID, level);
    return totals;
}

const Map<Define::StatType, float>& GetNowOnDogamAbils() { return UserPartner->DogamAbils = TotalsOf(*UserPartner); }
float GetNowDogamAbil(Define::StatType type) { return UserPartner->DogamAbils.Get(type); }

const Map<Define::StatType, float>& GetNowOnPVPDogamAbils() { return UserPVPData->DogamAbils = TotalsOf(*UserPVPData); }
float GetNowPVPDogamAbil(Define::StatType type) { return UserPVPData->DogamAbils.Get(type); }

}
