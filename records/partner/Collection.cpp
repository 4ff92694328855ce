/*
 * Handles owning partners: gaining them, spending spare copies on rank-ups and goods on levels,
 * and the sums taken over the whole collection. A partner's first copy adds a row, and later
 * copies raise its PartnerCount, which TryRankUp spends. The changing methods mark the record and
 * then tell quests or listeners, so these find the new state.
 */
#include "core/Above.h"
#include "records/Amounts.h"
#include "records/Build.h"
#include "records/Goods.h"
#include "records/Notices.h"
#include "records/partner/UserPartner.h"
#include "records/sums/Partner.h"
#include "server/BackendManager.h"

namespace BackendData::GameData {

// The first copy becomes the partner himself and only the rest are spares: 3 copies give a
// PartnerCount of 2.
static PartnerData Newcomer(int partnerID, int64_t copies) {
    CheckRow(Chart::Partner, partnerID);
    return {.PartnerID = partnerID, .PartnerLevel = 1, .PartnerCount = copies - 1, .PartnerBrotherLevel = 1};
}

// Returns true only if the partner is new. For an owned one the count may be negative, and it is
// held at what he has: with 5 spares, -8 becomes -5 and leaves 0. A partner not owned needs at
// least one copy.
bool UserPartner::AddPartner(int partnerID, int64_t count, bool isChange, bool isLog) {
    PartnerData* owned = GetItem(partnerID);
    if (!owned && count < 1) return false;
    owned ? MarkChanged() : MarkGrown();
    if (owned) Gain(owned->PartnerCount, std::max(count, -owned->PartnerCount));
    else PartnerList.Add(Newcomer(partnerID, count));
    // Adding and sorting can move the rows, so from here on owned only tells whether the partner
    // was there before and must not be read through.
    PartnerList.SortBy(&PartnerData::PartnerID);

    if (isLog && IsLegendPartner(partnerID)) {
        Log("전설 동료 획득");
        for (int64_t copy = 0; copy < count; ++copy)
            Above::ChatContents(isChange ? EnumChatType::GetChangePartner : EnumChatType::GetPartner, partnerID, 0);
        LogRareGain(partnerID, count);
    }
    if (owned) return false;
    if (IsUpGradePartner(partnerID) || IsPartnerBatchOK()) Above::RecommendItem(partnerID);
    OnPartnerCountChange();
    return true;
}

void UserPartner::AddPartner(const Copies& copies) {
    for (auto [partnerID, count] : copies) AddPartner(partnerID, count);
}

// Adds a whole summon with a single sort, recommendation and count event at the end. A partner
// drawn twice gets his row from the first draw and one spare from the second.
void UserPartner::AddSummonedPartners(const vector<int>& partnerIDs) {
    MarkGrown();
    int best = 0;  // within a country, the last two digits rise with the grade
    for (int partnerID : partnerIDs) {
        if (PartnerData* owned = GetItem(partnerID)) {
            Gain(owned->PartnerCount, 1);
            continue;
        }
        PartnerList.Add(Newcomer(partnerID, 1));
        // Only newcomers compete. On a tie the one drawn first stays, so 12 beats 07 but a second
        // 12 changes nothing.
        if (best % 100 < partnerID % 100) best = partnerID;
    }
    PartnerList.SortBy(&PartnerData::PartnerID);
    AddPartnerSpawnCount(int64_t(partnerIDs.size()));
    if (best && (IsUpGradePartner(best) || IsPartnerBatchOK())) Above::RecommendItem(best);
    OnPartnerCountChange();
}

void UserPartner::AddPartnerSpawnCount(int64_t count) {
    if (count < 1) return;
    MarkChanged();
    Gain(PartnerSpawnCount, count);
}

bool UserPartner::CanLevelUp(int partnerID) const {
    auto partner = GetItem(partnerID);
    auto row = Chart::Partner->GetItem(partnerID);
    return partner && row && partner->PartnerLevel < row->MaxGrade &&
           double(row->LevelCost(partner->PartnerLevel)) <= Goods::Owned(GetNeedEnchantItemNum(*row));
}

bool UserPartner::LevelUpParnter(int partnerID) {
    if (!CanLevelUp(partnerID)) return false;
    auto partner = GetItem(partnerID);
    auto row = Chart::Partner->GetItem(partnerID);
    // Charged before the level rises, since the cost is that of the level he leaves and must match
    // what CanLevelUp checked.
    Goods::Charge(GetNeedEnchantItemNum(*row), double(row->LevelCost(partner->PartnerLevel)));
    ++partner->PartnerLevel;
    MarkGrown();
    Above::AddQuestValue(Define::QuestType::EnchantPartner, 1);
    OnPartnerLevelChange();
    return true;
}

// Paid in spare copies of the same partner, not in goods. The cost follows from the rank before
// the step, and a refusal changes nothing.
bool UserPartner::TryRankUp(int partnerID) {
    auto partner = GetItem(partnerID);
    auto row = Chart::Partner->GetItem(partnerID);
    if (!partner || !row || partner->PartnerRankUpNum >= MaxRankUp) return false;
    int64_t cost = row->RankUpCost(partner->PartnerRankUpNum);
    if (partner->PartnerCount < cost) return false;

    partner->PartnerCount -= cost;
    ++partner->PartnerRankUpNum;
    MarkGrown();
    Above::AddQuestValue(Define::QuestType::PartnerRankUp, 1);
    OnPartnerCountChange();
    // Comes after all the changes, so that the update includes both the copies spent and the new
    // rank.
    Backend->UpdateAllGameData();
    return true;
}

float UserPartner::GetPartnerHaveAbil() const {
    return Sum(PartnerList, [](auto& partner) { return Chart::Partner::GetHaveValue(partner); });
}

int UserPartner::GetTotalPartnerRankUp() const { return Sum(PartnerList, &PartnerData::PartnerRankUpNum); }

bool UserPartner::IsAnyPartnerLevelUp() const {
    return Any(PartnerList, [](auto& partner) { return partner.PartnerLevel > 1; });
}

int UserPartner::GetPartnerDogamLevel(const vector<int>& partnerIDs) const {
    return Build::DogamLevel(PartnerList, partnerIDs);
}
float UserPartner::GetPartnerRankUpCoolTime(Country country) const {
    return Build::RankUpCoolTime(PartnerList, country);
}
float UserPartner::GetPartnerReduceDamage(Country country) const {
    return Build::RankAbilities(PartnerList, Define::StatType::ReduceDamage, country);
}
float UserPartner::GetPartnerElementStat(Define::StatType type) const {
    return Build::RankAbilities(PartnerList, type);
}

}
