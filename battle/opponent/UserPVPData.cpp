/*
 * Copies the player's growth into an opponent's build. SetData() reads a temporary PlayerGrowth
 * through ShareOf(), which takes out or alters what the opponent may not have, and stores the
 * results in one flat table. LookUp() then reads by index alone, so later growth of the player
 * does not reach the copy.
 */
#include "battle/opponent/UserPVPData.h"

#include "battle/stats/PlayerGrowth.h"
#include "records/partner/UserPartner.h"
#include "records/profile/UserData.h"
#include "tables/growth/Book.h"

using Define::PagiSkillType;
using Define::StatType;
using enum StatType;

// None serves as the count of stats, so a stat placed after it would get no column in the table.
constexpr int statCount = int(None);

// The player's level and rank go through the book's PVP value; a stat without a book gives 0.
static double BookShare(StatType type) {
    auto book = Chart::Book->GetItem(type);
    if (!book) return 0;
    return book->GetPVPStatValue(UserData->GetBookStatData(book->StatID)->RankStatLevel, UserData->BookRank);
}

// All in which the opponent is not the player's equal.
static double ShareOf(Growth& player, Source source, StatType type) {
    if (type == StunPer || type == AttackSpeed || type == MoveSpeed || type == ChowalAmpli) return 0;
    switch (source) {
        case Source::Dragon: return 0;
        case Source::Book: return BookShare(type);
        // The same rune share thus counts under both CriticalRatio and CriticalAmpli.
        case Source::Rune: return player.Value(source, type == CriticalAmpli ? CriticalRatio : type);
        case Source::AdsBuff:  // whether the player's run or not
            if (type != AttackRatio && type != HpRatio) return 0;
            return UserData->GetAdsBuffStrength(type == AttackRatio ? AdsType::ATTACK : AdsType::HP);
        case Source::Guild: return type == CriticalPer ? player.Value(source, type) : 0;
        case Source::Set: return type == ChowalRatio ? 0 : player.Value(source, type);
        case Source::BookRank: return type == ThronePartnerAttack ? 0 : player.Value(source, type);
        default: return player.Value(source, type);
    }
}

// The wipe matters because shares and partners are appended: without it a second call would leave
// the old table in front, where LookUp() reads.
void UserPVPData::SetData() {
    *this = {};
    auto player = std::make_unique<PlayerGrowth>();
    player->Forget();
    // Source s and stat t land at s * statCount + t; with 50 stats, source 2 and stat 7 would be
    // at 107. Sources from Buffs on get no row.
    for (int source = 0; source < int(Source::Buffs); ++source)
        for (int type = 0; type < statCount; ++type)
            _shares.push_back(ShareOf(*player, Source(source), StatType(type)));

    _rank = player->Rank();
    for (auto& kind : NamesOf(PagiSkillType()).members)
        _spirits[PagiSkillType(kind.value)] = player->EquippedSpirit(PagiSkillType(kind.value));
    _active.assign(player->ActiveSkills().begin(), player->ActiveSkills().end());
    _passive.assign(player->PassiveSkills().begin(), player->PassiveSkills().end());
    // Only skills on the two pages get a level here.
    for (auto* page : {&_active, &_passive})
        for (int skillID : *page) _skillLevels[skillID] = player->SkillLevel(skillID);
    for (auto& partner : UserPartner->PartnerList)
        if (partner.PartnerBatchNum > 0) DeployedPartners.push_back(partner.PartnerID);
}

// Until SetData() has run, every share is 0.
double UserPVPData::LookUp(Source source, StatType type) const {
    return _shares.empty() ? 0 : _shares[size_t(source) * statCount + size_t(type)];
}
