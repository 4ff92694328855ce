/*
 * Puts partners into the field and takes them out, and answers what the deployed ones add up to.
 * The slot is PartnerBatchNum on the partner's own row, with 0 written for none, so there is no
 * separate line-up to keep in step. The two methods that change slots then tell the listeners and
 * refresh the buffs. The sums go through SumOfDeployed, and the lists for display through
 * AddInDisplayOrder.
 */
#include "core/Above.h"
#include "core/defs/Display.h"
#include "records/Amounts.h"
#include "records/Build.h"
#include "records/partner/UserPartner.h"
#include "records/profile/UserData.h"
#include "records/sums/Partner.h"
#include "tables/growth/Rank.h"
#include "tables/partners/PartnerCost.h"

namespace BackendData::GameData {

using Build::IsDeployed, Build::SumOfDeployed;

void UserPartner::UpdatePartnerBatchNum(int partnerID, int slot) {
    MarkGrown();
    for (auto& partner : PartnerList) {
        // Clearing must come before setting. A partner put again into slot 3, which he already
        // holds, goes to 0 and straight back to 3; the other way round he would end up outside.
        if (partner.PartnerBatchNum == slot) partner.PartnerBatchNum = 0;
        if (partner.PartnerID == partnerID) partner.PartnerBatchNum = slot;
    }
    // Counted after the loop, when both the partner put in and the one pushed out are settled.
    int count = GetNowTotalBatchCount();
    Above::SetQuestValue(Define::QuestType::BatchPartner, count);
    Above::SetQuestValue(Define::QuestType::BatchPartner02, count);
    OnPartnerBatchChange();
    Above::AddPartnerBatchBuffs();
    Above::CheckCountrySkillManager();
}

void UserPartner::AllRemovePartnerBatch() {
    MarkGrown();
    for (auto& partner : PartnerList) partner.PartnerBatchNum = 0;
    OnPartnerBatchChange();
    Above::AddPartnerBatchBuffs();
    Above::RemovePartners();
}

int UserPartner::GetNowTotalBatchCount() const {
    return SumOfDeployed(PartnerList, [](auto&) { return 1; });
}

int UserPartner::GetPartnerBatchCount(Country country) const {
    // Without this, partners whose ID belongs to no country would be counted as a country of their
    // own.
    if (country == Country::None) return 0;
    return SumOfDeployed(PartnerList,
                         [=](auto& partner) { return int(CountryOfPartner(partner.PartnerID) == country); });
}

// The limit comes from the design row of the player's rank; without such a row there is no room.
bool UserPartner::IsPartnerBatchOK() const {
    auto rank = Chart::Rank->GetItem(::UserData->Rank);
    return rank && GetNowTotalBatchCount() < rank->PartnerBatch;
}

// True as soon as one owned partner is not deployed.
bool UserPartner::IsPartnerNotBatch() const { return !All(PartnerList, IsDeployed); }

bool UserPartner::IsBatchItem(int partnerID) const {
    auto partner = GetItem(partnerID);
    return partner && IsDeployed(*partner);
}

// True if at least one deployed partner is of a strictly lower grade. An equal grade is no
// upgrade, and with nobody deployed the answer is false.
bool UserPartner::IsUpGradePartner(int partnerID) const {
    auto item = Chart::Item->GetItem(partnerID);
    return item && Any(PartnerList, [&](auto& partner) {
        if (!IsDeployed(partner)) return false;
        auto other = Chart::Item->GetItem(partner.PartnerID);
        return other && Define::GradeByInt[other->Grade] < Define::GradeByInt[item->Grade];
    });
}

vector<int> UserPartner::GetBatchList() const { return IDsFromHighest(PartnerList, IsDeployed); }

// Appends those that `is` accepts: the highest number first, and at each number the countries side by side.
static void AddInDisplayOrder(vector<int>& ids, const Live<PartnerData>& partners, auto is) {
    // Marks where this call's part begins, so the sort below leaves alone what an earlier call has
    // appended.
    size_t first = ids.size();
    for (auto& partner : partners) {
        int id = partner.PartnerID;
        if (CountryOfPartner(id) != UserPartner::Country::None && PartnerNumber(id) <= 30 && is(partner))
            ids.push_back(id);
    }
    // The negated number puts high numbers first, and the ID settles ties: number 7 comes before
    // 5, and two partners numbered 7 stand in order of ID.
    std::sort(ids.begin() + first, ids.end(),
              [](int a, int b) { return std::pair(-PartnerNumber(a), a) < std::pair(-PartnerNumber(b), b); });
}

vector<int> UserPartner::GetNowBatchPartner() const {
    vector<int> ids;
    AddInDisplayOrder(ids, PartnerList, IsDeployed);
    return ids;
}

vector<int> UserPartner::GetNowHavePartner(Define::PartnerRandomCountryType page) const {
    using Page = Define::PartnerRandomCountryType;
    vector<int> ids;
    // Two passes, each sorted by itself, put all deployed partners ahead of the others whatever
    // their numbers.
    for (bool isDeployed : {true, false})
        AddInDisplayOrder(ids, PartnerList, [=](auto& partner) {
            // The pages count the countries from 1, so page 1 is country 0. All and None both show
            // every country.
            return IsDeployed(partner) == isDeployed && (page == Page::All || page == Page::None ||
                                                         int(CountryOfPartner(partner.PartnerID)) == int(page) - 1);
        });
    return ids;
}

// A deployed legend partner of the country is enough. An equipped brother counts as well, but only
// if the caller allows it.
bool UserPartner::GetIsOnCountrySkill(Country country, bool isBrotherEnough) const {
    if (country == Country::None) return false;
    return (isBrotherEnough && GetBrotherSlotEquipNum(country) > 0) || Any(PartnerList, [=](auto& partner) {
        return IsDeployed(partner) && IsLegendPartner(partner.PartnerID) &&
               CountryOfPartner(partner.PartnerID) == country;
    });
}

float UserPartner::GetPartnerBatchAttack() const {
    return SumOfDeployed(PartnerList, [](auto& partner) { return Chart::Partner::GetBatchAttackValue(partner); });
}
float UserPartner::GetPartnerBatchHp() const {
    return SumOfDeployed(PartnerList, [](auto& partner) { return Chart::Partner::GetBatchHpValue(partner); });
}
float UserPartner::GetTotalPartnerBatchRangeTime() const {
    return SumOfDeployed(PartnerList, [](auto& partner) { return Chart::Partner::GetBatchRangeTime(partner); });
}
float UserPartner::GetTotalPartnerBatchRangePlusRatio() const {
    return SumOfDeployed(PartnerList, [](auto& partner) { return Chart::Partner::GetBatchRangePlus(partner); });
}

// A deployed partner without a design row costs nothing.
int UserPartner::GetNowPartnerCostValue() const {
    return SumOfDeployed(PartnerList, [](auto& partner) {
        auto row = Chart::Partner->GetItem(partner.PartnerID);
        return row ? row->PartnerCost : 0;
    });
}
float UserPartner::GetNowPartnerCostAbil() const { return Chart::PartnerCost->GetBatchAbil(GetNowPartnerCostValue()); }

// Counts all owned partners of the country, deployed or not.
int UserPartner::GetPartnerLevelSumPoint(Country country) const {
    if (country == Country::None) return 0;
    return Sum(PartnerList, [=](auto& partner) {
        return CountryOfPartner(partner.PartnerID) == country ? partner.PartnerLevel : 0;
    });
}

// Does not extend a helper who is still there: the call is then ignored. A negative time is taken
// as 0.
void UserPartner::AddHelperTime(float seconds) {
    if (!IsRemainHelper()) RemainHelperTime = std::max(0.f, seconds);
}
// Stops at 0: taking 8 seconds from 5 leaves none.
void UserPartner::RemoveHelperTime(float seconds) { RemainHelperTime = std::max(0.f, RemainHelperTime - seconds); }

}
