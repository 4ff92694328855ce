/*
 * Turns laid-out copies into attempts and failed attempts into points that buy cards. Laying out
 * changes only the cards map; the player's record changes in Fuse and Claim. Both draw their
 * results first, then write them to UserPartner. Since the record can change between laying out
 * and fusing, KeepToHeld trims the map and Fuse checks it once more.
 */
#include "screens/partner/fusion/PartnerFusion.h"

#include "core/Above.h"
#include "draws/RandomManager.h"
#include "records/Amounts.h"
#include "records/partner/UserPartner.h"
#include "server/BackendManager.h"
#include "server/data/ConstValue.h"

constexpr int cardsPerAttempt = 4;

bool PartnerFusion::NeedsAwakening(int partnerID) {
    auto owned = UserPartner->GetItem(partnerID);
    return owned && owned->PartnerRankUpNum < 3 && Chart::Partner->GetItem(partnerID)->Grade == "S";
}

// Negative when more copies are laid out than are still held; KeepToHeld and Fuse rely on that
// sign.
int64_t PartnerFusion::CopiesLeft(int partnerID) const {
    auto owned = UserPartner->GetItem(partnerID);
    return (owned ? owned->PartnerCount : 0) - cards.Get(partnerID);
}

void PartnerFusion::Add(int partnerID) {
    if (CopiesLeft(partnerID) > 0 && !NeedsAwakening(partnerID)) ++cards[partnerID];
}

void PartnerFusion::Remove(int partnerID) {
    // An entry goes when its count falls below 1, so none stays in the map with zero copies.
    if (--cards[partnerID] < 1) cards.Remove(partnerID);
}

void PartnerFusion::AddAll() {
    cards.Clear();
    for (auto [partnerID, count] : UserPartner->GetAllFusionDict(nowGrade(), country))
        if (count > 0) cards.Append(partnerID) = count;
}

void PartnerFusion::KeepToHeld() {
    Copies kept;
    // The sum of count and CopiesLeft is the number held. With 5 laid out and 3 held it is 5 +
    // (-2) = 3, so 3 stay. The result is built apart because CopiesLeft reads cards during the
    // loop.
    for (auto [partnerID, count] : cards)
        if (int64_t held = std::min(count, count + CopiesLeft(partnerID)); held > 0) kept.Append(partnerID) = held;
    cards = std::move(kept);
}

bool PartnerFusion::CanFuse() const { return UserPartner->GetFusionPossibleCount(nowGrade(), country) > 0; }

int64_t PartnerFusion::NowPossibleFusionCount() const {
    int64_t sum = 0;
    for (auto [partnerID, count] : cards) Gain(sum, count);
    // Whole attempts only: 11 cards make 2.
    return sum / cardsPerAttempt;
}

PartnerFusion::Copies PartnerFusion::Fuse() {
    if (Any(cards, [this](auto& card) { return CopiesLeft(card.first) < 0; })) cards.Clear();  // spent meanwhile
    int64_t attempts = NowPossibleFusionCount();
    if (attempts < 1) return {};
    auto& random = *RandomManager::instance;
    int64_t successes = random.TryEnhance(nowGrade(), attempts, false);
    Copies drawn = random.GetCardNumByRank(successes, NextGrade(), country);
    Copies failures = random.GetCardNumByRank(attempts - successes, nowGrade(), country);

    Copies consumed = std::exchange(cards, {});
    int64_t toTake = attempts * cardsPerAttempt;
    for (auto& [partnerID, count] : consumed) {
        // Takes just the cards that the attempts use. With 6 and 4 laid out there are 2 attempts
        // and 8 to take: 6 from the first entry, 2 from the second. The other 2 were never taken
        // from the record, so they stay with the player.
        count = std::min(count, toTake);
        toTake -= count;
    }
    Above::AddQuestValue(Define::QuestType::PartnerFusion, attempts);
    Above::AddMission(Define::MissionContentType::CombinePartner, double(attempts));
    UserPartner->AddPartnerFromFuse(drawn, failures, consumed);
    UserPartner->AddPartnerFailFusionCount(country, nowGrade(), attempts - successes);
    Backend->UpdateAllGameData();
    // The failures join the result only now, because the record takes the two kinds separately.
    for (auto [partnerID, count] : failures) drawn[partnerID] += count;
    return drawn;
}

int64_t PartnerFusion::PointsPerReward() const {
    static const Map<string_view, Const::Key> keys = {{"D", Const::CONST_D_FUSION_REWARD_COUNT},
                                                      {"C", Const::CONST_C_FUSION_REWARD_COUNT},
                                                      {"B", Const::CONST_B_FUSION_REWARD_COUNT},
                                                      {"A", Const::CONST_A_FUSION_REWARD_COUNT},
                                                      {"S", Const::CONST_S_FUSION_REWARD_COUNT}};
    float points = Chart::ConstValue->GetValue(keys.Get(nowGrade()));
    // At least 1, as Rewards divides by this.
    return std::max<int64_t>(Truncate<int64_t>(points), 1);
}

int64_t PartnerFusion::Points() const {
    // Failures less what past claims cost: 23 failures and 2 claims at 10 points leave 3. Claims
    // are stored as a count, so a changed price revalues the old ones too.
    return UserPartner->GetPartnerFailFusionCount(country, nowGrade()) -
           UserPartner->GetPartnerGetFusionCount(country, nowGrade()) * PointsPerReward();
}

PartnerFusion::Copies PartnerFusion::Claim(bool isAll) {
    if (Rewards() < 1) return {};
    // The count is fixed before the claim is recorded, since recording it lowers Rewards.
    int64_t count = isAll ? Rewards() : 1;
    Copies drawn = RandomManager::instance->GetCardNumByRank(count, NextGrade(), country);
    cards.Clear();
    UserPartner->AddPartnerFailRewardCount(country, nowGrade(), count);
    UserPartner->AddPartner(drawn);
    if (nowGrade() != "D" && nowGrade() != "C") Backend->UpdateAllGameData();
    return drawn;
}
