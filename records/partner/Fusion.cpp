/*
 * Works out how many fusions a grade and country allow, picks the copies to spend on them, books
 * the outcome, and keeps tallies per country and grade. Counting and picking both start from
 * FusableCopies, so the copies picked make up exactly the fusions counted.
 */
#include "records/Amounts.h"
#include "records/partner/Countries.h"
#include "records/partner/UserPartner.h"

namespace BackendData::GameData {

constexpr int copiesPerFusion = 4;

// Partners of grade S keep their copies until their third rank-up.
static UserPartner::Copies FusableCopies(const Live<PartnerData>& partners, string_view grade,
                                         UserPartner::Country country) {
    UserPartner::Copies copies;
    for (auto& partner : partners) {
        auto row = Chart::Partner->GetItem(partner.PartnerID);
        // PartnerCount leaves out the partner himself, so fusing can use up his copies but not his
        // row.
        if (row && UserPartner::Country(row->CountryType) == country && row->Grade == grade &&
            (grade != "S" || partner.PartnerRankUpNum > 2))
            copies.Append(partner.PartnerID) = partner.PartnerCount;
    }
    return copies;
}

// Copies of different partners are pooled: 3 of one and 6 of another make 9, which is 2 fusions
// with 1 copy left over.
static int64_t FusionsOf(const UserPartner::Copies& copies) {
    int64_t sum = 0;
    for (auto [partnerID, count] : copies) Gain(sum, count);
    return sum / copiesPerFusion;
}

int64_t UserPartner::GetFusionPossibleCount(string_view grade, Country country) const {
    return FusionsOf(FusableCopies(PartnerList, grade, country));
}

UserPartner::Copies UserPartner::GetAllFusionDict(string_view grade, Country country) const {
    Copies spare = FusableCopies(PartnerList, grade, country), taken;
    // A whole multiple of four, so no odd copy is taken. With 3 and 6 spare copies it is 8: the
    // first partner gives 3, the second 5 of his 6.
    int64_t need = copiesPerFusion * FusionsOf(spare);
    for (auto [partnerID, count] : spare) {
        if (need <= 0) break;
        int64_t share = std::min(count, need);
        taken.Append(partnerID) = share;
        need -= share;
    }
    return taken;
}

void UserPartner::AddPartnerFromFuse(const Copies& successes, const Copies& failures, const Copies& consumed) {
    for (auto [partnerID, count] : consumed)
        if (count > 0) AddPartner(partnerID, -count, false, false);
    AddPartner(successes);
    AddPartner(failures);
}

// Tallies of grade S are stored under another key. Writers and readers both come through here; one
// that skipped it would miss the other's count.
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

// Reads the tally that AddPartnerFailRewardCount writes, not that of the fusions.
int64_t UserPartner::GetPartnerGetFusionCount(Country country, string_view grade) const {
    auto* mine = ColumnsOfCountry(country);
    return mine ? (this->*mine->failRewardCount).Get(KeyOf(grade)) : 0;
}

}
