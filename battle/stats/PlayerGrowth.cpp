/*
 * Answers what one source of growth adds to one stat of the player, from his records and the
 * tables. LookUp() sends a pair of source and stat to the record or table that knows it, and the
 * helpers above it serve sources that need more than one call. Rules that hold for an opponent's
 * snapshot too come from Share, with the player's records passed in. The other methods read his
 * rank, skills and spirits from the same global records, so these must exist before he is asked
 * for anything.
 */
#include "battle/stats/PlayerGrowth.h"

#include "battle/stats/Shares.h"
#include "records/account/UserServerData.h"
#include "records/equipment/UserEquipment.h"
#include "records/guild/MyGuild.h"
#include "records/partner/UserPartner.h"
#include "records/profile/UserData.h"
#include "records/skill/UserSkill.h"
#include "records/sums/Book.h"
#include "records/sums/BookRank.h"
#include "records/sums/BrotherEnchantAbil.h"
#include "records/sums/Costume.h"
#include "records/sums/DoGam.h"
#include "records/sums/Dragon.h"
#include "records/sums/HorseStat.h"
#include "records/sums/Pagi.h"
#include "records/sums/Partner.h"
#include "records/sums/RankEmperor.h"
#include "records/sums/SetItem.h"
#include "records/sums/SkillPrayNeed.h"
#include "records/sums/Stat.h"
#include "server/data/ConstValue.h"

using Define::StatType;
using enum StatType;

// A stat without a level-up record adds nothing; otherwise the record names the row and the level
// to read in the table.
static float LevelUpValue(StatType type) {
    auto stat = UserData->GetLevelUpStatData(Share::LevelUpID(type));
    return stat ? Chart::Stat::GetStatValue(stat->StatID, stat->StatLevel) : 0;
}

// The two end ratios have totals of their own. OfCountries() answers for the countries' cool times
// and ReduceDamage, and a zero from it is an answer too: an empty optional is what passes the
// question on to the element stats.
static float PartnerRankValue(StatType type) {
    if (type == AttackEndRatio) return Chart::Partner::GetRankUpAttackValue();
    if (type == HpEndRatio) return Chart::Partner::GetRankUpHpValue();
    auto ofCountries = Share::OfCountries(*UserPartner, type);
    return ofCountries ? *ofCountries : UserPartner->GetPartnerElementStat(type);
}

// The elements' stats lie in equal blocks within StatType, so the distance from FireAddAtk divided
// by the size of a block is the DragonType. WaterAddAtk is one block on and gives 1. The type must
// not lie before FireAddAtk.
static float DragonValue(StatType type) {
    constexpr int statsPerElement = int(WaterAddAtk) - int(FireAddAtk);
    return Chart::Dragon::GetStatValue(Define::DragonType((int(type) - int(FireAddAtk)) / statsPerElement), type);
}

double PlayerGrowth::LookUp(Source source, StatType type) const {
    switch (source) {
        case Source::Base:
            // Anything but HpPlus gets the base attack, so this source belongs in the flat sums
            // alone.
            return Chart::ConstValue->GetValue(type == HpPlus ? Const::CONST_BASE_HP : Const::CONST_BASE_ATTACK);
        case Source::LevelUp: return LevelUpValue(type);
        case Source::Training: return Share::OfTraining(*UserData, type);
        case Source::RankStat: return Share::OfRankStat(*UserData, type);
        case Source::Office: return Share::OfOffice(Rank(), Chart::RankEmperor::GetNowLevelItem(), type);
        case Source::Emperor: return Share::OfEmperor(Chart::RankEmperor::GetNowLevelItem(), type);
        case Source::Horse: return Chart::HorseStat::GetStatValue(type);
        // HorseRank, Possession, Friendship and Offering give one number whatever the type, so the
        // list that names them decides which stat they raise.
        case Source::HorseRank: return UserData->GetHorseRankStat();
        case Source::Dice: return UserData->GetDiceStat(type);
        case Source::Spirit: return Chart::Pagi::GetStatValueByType(type);
        case Source::Book: return Chart::Book::GetStatValue(type);
        case Source::BookRank: return Chart::BookRank::GetStatValue(type);
        case Source::Equipped: return UserEquipment->GetEquipEquipStat(type);
        case Source::Owned: return UserEquipment->GetGetEquipStat(type);
        case Source::Option: return UserEquipment->GetOptionStat(type);
        case Source::Rune: return UserEquipment->GetRuneStatValue(type);
        case Source::Set: return Chart::SetItem::GetSetStatValue(type);
        case Source::Costume: return Chart::Costume::GetCostumeGetStatValue(type);
        case Source::CostumeOption: return UserServerData->GetCostumeOptionStat(type);
        case Source::Dragon: return DragonValue(type);
        case Source::Deployed:
            return type == PartnerAttackRatio ? UserPartner->GetNowPartnerCostAbil()
                                              : Share::OfDeployed(*UserPartner, type);
        case Source::Possession: return UserPartner->GetPartnerHaveAbil();
        case Source::PartnerRank: return PartnerRankValue(type);
        case Source::Dogam: return Chart::DoGam::GetNowDogamAbil(type);
        case Source::Friendship: return Share::OfFriendship(*UserPartner);
        case Source::Troop: return UserPartner->GetStatAbilValueByStatType(type);
        case Source::Brothers: return UserPartner->GetPartnerBrotherStatValue(type);
        case Source::Bond: return Chart::BrotherEnchantAbil::GetStatValue(type);
        case Source::SkillCollection: return UserSkill->GetSkillCollectStatType(type);
        case Source::Offering: return Chart::SkillPrayNeed::GetNowAbilValue();
        case Source::Guild: return MyGuild->GetGuildItem() ? MyGuild->GetGuildItem()->GetSkillAbilValue(type) : 0;
        case Source::AdsBuff: return UserData->GetAdsBuffAbilValue(Share::AdsBuffOf(type));
        // Buffs aren't in his records. The tiers hand them to Sum() separately, and here they
        // count 0.
        case Source::Buffs: break;
    }
    return 0;
}

void PlayerGrowth::Forget() {
    Growth::Forget();
    Chart::DoGam::GetNowOnDogamAbils();
}

int PlayerGrowth::Rank() const { return UserData->Rank; }
bool PlayerGrowth::OwnsDarkSet() const { return UserEquipment->IsDarkSpritSetAllEquip(); }
int PlayerGrowth::SkillLevel(int skillID) const { return UserSkill->GetSkillLevel(skillID); }
int PlayerGrowth::DeployedCount() const { return UserPartner->GetNowTotalBatchCount(); }

std::optional<SpiritSkill> PlayerGrowth::EquippedSpirit(Define::PagiSkillType type) const {
    return Share::SpiritOf(*UserSkill, type);
}

// A missing page becomes an empty span. Otherwise the span looks into the record's own vector
// without a copy, so it must not be kept past a change of that vector.
static std::span<const int> Page(const vector<int>* slots) { return slots ? *slots : std::span<const int>(); }

std::span<const int> PlayerGrowth::ActiveSkills() const {
    return Page(UserSkill->GetActiveSkillSlot(UserSkill->NowSkillSlot));
}
std::span<const int> PlayerGrowth::PassiveSkills() const {
    return Page(UserSkill->GetPassiveSkillSlot(UserSkill->NowSkillSlot));
}
