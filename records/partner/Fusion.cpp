#include "records/Amounts.h"
#include "records/partner/Countries.h"
#include "records/partner/UserPartner.h"

namespace BackendData::GameData {

constexpr int copiesPerFusion = 4;

// Legends keep their copies until their third rank-up.
static bool CanFuse(const PartnerData& partner, string_view grade, UserPartner::Country country) {
    auto row = Chart::Partner->GetItem(partner.PartnerID);
    return row && row->Grade == grade && UserPartner::Country(row->CountryType) == country &&
           (grade != "S" || partner.PartnerRankUpNum > 2);
}

int64_t UserPartner::GetFusionPossibleCount(string_view grade, Country country) const {
    auto copies = [=](auto& partner) { return CanFuse(partner, grade, country) ? partner.PartnerCount : 0; };
    return Sum(PartnerList, copies) / copiesPerFusion;
}

UserPartner::Copies UserPartner::GetAllFusionDict(string_view grade, Country country) const {
    Copies taken;
    int64_t need = copiesPerFusion * GetFusionPossibleCount(grade, country);
    for (auto& partner : PartnerList)
        if (need > 0 && CanFuse(partner, grade, country))
            need -= taken.Append(partner.PartnerID) = std::min(partner.PartnerCount, need);
    return taken;
}

void UserPartner::AddPartnerFromFuse(const Copies& successes, const Copies& failures, const Copies& consumed) {
    for (auto [partnerID, count] : consumed)
        if (count > 0) AddPartner(partnerID, -count, false, false);
    AddPartner(successes);
    AddPartner(failures);
}

// A key "S" would read as the service's mark for a text.
static string_view KeyOf(string_view grade) { return grade == "S" ? "GradeS" : grade; }

void UserPartner::AddPartnerFailFusionCount(Country country, string_view grade, int64_t count) {
    MarkChanged();
    if (auto* mine = ColumnsOfCountry(country); mine && count > 0)
        Gain((this->*mine->failFusionCount)[KeyOf(grade)], count);
}

void UserPartner::AddPartnerFailRewardCount(Country country, string_view grade, int64_t count) {
    MarkChanged();
    if (auto* mine = ColumnsOfCountry(country); mine && count > 0)
        Gain((this->*mine->failRewardCount)[KeyOf(grade)], count);
}

int64_t UserPartner::GetPartnerFailFusionCount(Country country, string_view grade) const {
    auto* mine = ColumnsOfCountry(country);
    return mine ? (this->*mine->failFusionCount).Get(KeyOf(grade)) : 0;
}

int64_t UserPartner::GetPartnerGetFusionCount(Country country, string_view grade) const {
    auto* mine = ColumnsOfCountry(country);
    return mine ? (this->*mine->failRewardCount).Get(KeyOf(grade)) : 0;
}

}
