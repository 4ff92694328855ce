/*
 * Answers each question about the opponent's growth from one of three places: the player's own
 * growth, the snapshot in UserPVPData, or plain zero. PVPGrowth::LookUp() makes that choice by
 * source and stat, and SnapshotValue() passes what is left to the table or record that keeps the
 * source. PVPPlayerStat::Recount() drops the old growth before LordStat counts again. The player's
 * stat must exist throughout, since part of the answers come from it.
 */
#include "battle/opponent/PVPPlayerStat.h"

#include "battle/stats/PlayerStat.h"
#include "battle/stats/Shares.h"
#include "records/partner/UserPartner.h"
#include "records/pvp/UserPVPData.h"
#include "records/sums/Book.h"
#include "records/sums/BookRank.h"
#include "records/sums/BrotherEnchantAbil.h"
#include "records/sums/Costume.h"
#include "records/sums/DoGam.h"
#include "records/sums/HorseStat.h"
#include "records/sums/Pagi.h"
#include "records/sums/Partner.h"
#include "records/sums/RankEmperor.h"
#include "records/sums/SetItem.h"
#include "records/sums/Stat.h"

COMPONENT(PVPPlayerStat);

using Define::StatType;
using enum StatType;

// LookUp() checks this list first, so these are 0 from every source, Base included: AttackSpeed
// from Base gives 0, though Base is otherwise the player's.
constexpr StatType neverGrown[] = {GoldGetRatio, ExpGetRatio,          ItemGetRatio, PagiGoldRatio,
                                   PagiExpRatio, BossDamage,           NormalDamage, TobalDamage,
                                   TobalRatio,   EnchantStoneGetRatio, Set01Per,     Set01Ratio,
                                   StunPer,      AttackSpeed,          MoveSpeed,    ChowalAmpli};
// Read from the player whatever the source, so LookUp() never asks the snapshot for these.
constexpr StatType playersOwn[] = {CriticalPer,        CriticalRatio,  SpecialAttackAmpli, PartnerAttackRatio,
                                   PartnerAttackAmpli, AttackFromHp,   SkillDamageAmpli,   WeeSchoolDamage,
                                   ChokSchoolDamage,   OhSchoolDamage, GunSchoolDamage};

// A stat without a level-up entry in the snapshot gives 0. HpPlus alone goes through
// GetPVPStatValue.
static float LevelUpValue(StatType type) {
    auto stat = UserPVPData->GetLevelUpStatData(Share::LevelUpID(type));
    if (!stat) return 0;
    return (type == HpPlus ? Chart::Stat::GetPVPStatValue : Chart::Stat::GetStatValue)(stat->StatID, stat->StatLevel);
}

// Four stats have lookups of their own; any other is a share of the countries, and a missing share
// counts as 0.
static float PartnerRankValue(StatType type) {
    switch (type) {
        case AttackEndRatio: return Chart::Partner::GetPVPRankUpAttackValue();
        case HpEndRatio: return Chart::Partner::GetPVPRankUpHpValue();
        case ChowalPer: return UserPVPData->GetPartnerChowalPer();
        case ChowalRatio: return UserPVPData->GetPartnerChowalRatio();
        default: return Share::OfCountries(*UserPVPData, type).value_or(0);
    }
}

// Base has no case because LookUp() takes it from the player before it comes here.
static double SnapshotValue(Source source, StatType type) {
    auto& snapshot = *UserPVPData;
    switch (source) {
        case Source::LevelUp: return LevelUpValue(type);
        case Source::Training: return Share::OfTraining(snapshot, type);
        case Source::RankStat: return Share::OfRankStat(snapshot, type);
        case Source::Office: return Share::OfOffice(snapshot.Rank, Chart::RankEmperor::GetPVPNowLevelItem(), type);
        case Source::Emperor: return Share::OfEmperor(Chart::RankEmperor::GetPVPNowLevelItem(), type);
        case Source::Horse: return Chart::HorseStat::GetPVPStatValue(type);
        // This source is asked without the type, like Possession and Friendship below, so it gives
        // the same number for whichever stat is asked.
        case Source::HorseRank: return snapshot.GetHorseRankStat();
        case Source::Dice: return snapshot.GetDiceStat(type);
        case Source::Spirit: return Chart::Pagi::GetPVPStatValueByType(type);
        case Source::Book: return Chart::Book::GetPVPStatValue(type);
        case Source::BookRank: return type == ThronePartnerAttack ? 0 : Chart::BookRank::GetPVPStatValue(type);
        case Source::Equipped: return snapshot.GetEquipEquipStat(type);
        case Source::Owned: return snapshot.GetGetEquipStat(type);
        case Source::Option: return snapshot.GetOptionStat(type);
        case Source::Rune: return snapshot.GetRuneStatValue(type);
        case Source::Set: return type == ChowalRatio ? 0 : Chart::SetItem::GetPVPSetStatValue(type);
        case Source::Costume: return Chart::Costume::GetPVPCostumeGetStatValue(type);
        case Source::CostumeOption: return snapshot.GetCostumeOptionStat(type);
        case Source::Deployed: return Share::OfDeployed(snapshot, type);
        case Source::Possession: return snapshot.GetPartnerHaveAbil();
        case Source::PartnerRank: return PartnerRankValue(type);
        case Source::Dogam: return Chart::DoGam::GetNowPVPDogamAbil(type);
        case Source::Friendship: return Share::OfFriendship(snapshot);
        // Troops and brothers are asked of UserPartner, not of the snapshot record.
        case Source::Troop: return UserPartner->GetPVPStatAbilValueByStatType(type);
        case Source::Brothers: return UserPartner->GetPVPPartnerBrotherStatValue(type);
        case Source::Bond: return Chart::BrotherEnchantAbil::GetPVPStatValue(type);
        case Source::SkillCollection: return snapshot.GetSkillCollectStatType(type);
        case Source::AdsBuff: return snapshot.GetAdsBuffAbilValue(Share::AdsBuffOf(type));
        default: return 0;  // he has neither dragons nor a guild
    }
}

double PVPGrowth::LookUp(Source source, StatType type) const {
    Growth& player = PlayerStat::Current()->growth();
    if (std::ranges::count(neverGrown, type)) return 0;
    // The player's CriticalRatio from the same source stands in for CriticalAmpli, so a change to
    // the one moves both.
    if (type == CriticalAmpli) return player.Value(source, CriticalRatio);
    // The range test rests on the order of the enum: the countries' cool time stats must stay
    // together, from Wee to Gun, or the player's collection would be used for some other stat.
    bool isCountrysCollection =
        source == Source::Dogam && type >= WeeCountrySkillCoolTime && type <= GunCountrySkillCoolTime;
    bool isPlayers = source == Source::Base || isCountrysCollection || std::ranges::count(playersOwn, type);
    return isPlayers ? player.Value(source, type) : SnapshotValue(source, type);
}

void PVPGrowth::Forget() {
    Growth::Forget();
    // Called for its effect, after the base has forgotten; SnapshotValue() later asks the same
    // table for single collection stats.
    Chart::DoGam::GetNowOnPVPDogamAbils();
}

int PVPGrowth::Rank() const { return UserPVPData->Rank; }
int PVPGrowth::SkillLevel(int skillID) const { return UserPVPData->GetSkillLevel(skillID); }
// A span only views the slots, so it is good for no longer than the list behind it.
std::span<const int> PVPGrowth::ActiveSkills() const { return UserPVPData->GetActiveSkillSlot(); }
std::span<const int> PVPGrowth::PassiveSkills() const { return UserPVPData->GetPassiveSkillSlot(); }
int PVPGrowth::DeployedCount() const { return UserPVPData->GetNowTotalBatchCount(); }

std::optional<SpiritSkill> PVPGrowth::EquippedSpirit(Define::PagiSkillType type) const {
    return Share::SpiritOf(*UserPVPData, type);
}

// Forgetting must come first, or LordStat would count from the old growth and a change would show
// one recount late.
void PVPPlayerStat::Recount() {
    _growth.Forget();
    LordStat::Recount();
}
