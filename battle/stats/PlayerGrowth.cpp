#include "battle/stats/PlayerGrowth.h"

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
#include "tables/growth/Rank.h"
#include "tables/growth/RankStat.h"
#include "tables/growth/Training.h"

using Define::StatType;
using Country = Define::PartnerCountryType;
using enum StatType;

constexpr Country countries[] = {Country::Wee, Country::Chok, Country::Oh, Country::Gun};

// The rows of the three ladders are known by their ids: these are their stats, in that order.
static int IdOf(StatType type, int firstID, std::initializer_list<StatType> rows) {
    return firstID + int(std::ranges::find(rows, type) - rows.begin());
}

static float LevelUpValue(StatType type) {
    auto stat =
        UserData->GetLevelUpStatData(IdOf(type, 1,
                                          {AttackPlus, HpPlus, CriticalPer, CriticalRatio, GoldGetRatio, ExpGetRatio,
                                           AttackSpeed, SkillDamage, BossDamage, AttackAmpli, HpAmpli}));
    return stat ? Chart::Stat::GetStatValue(stat->StatID, stat->StatLevel) : 0;
}

static float TrainingValue(StatType type) {
    int id = IdOf(type, 1,
                  {AttackPlus, HpPlus, HpRecorverRatio, CriticalPer, CriticalRatio, RangeAttackRatio, SpecialAttackPer,
                   SpecialAttackRatio});
    return Chart::Training->GetStatValue(id, UserData->GetTrainingLevel(id));
}

static float RankStatValue(StatType type) {
    int id = IdOf(type, 0, {AttackRatio, HpRatio, SkillDamage, BossDamage, RangeAttackRatio, RangeCriticalRatio});
    auto stat = UserData->GetRankStatData(id);
    return stat ? Chart::RankStat->GetStatValue(id, stat->RankStatLevel) : 0;
}

static double EmperorValue(StatType type) {
    auto row = Chart::RankEmperor::GetNowLevelItem();
    if (!row) return 0;
    if (type == ChowalPer) return row->AdditionStatType01 == type ? row->AdditionStatValue01 : 0;
    if (type == ChowalRatio) return row->AdditionStatType02 == type ? row->AdditionStatValue02 : 0;
    return row->AdditionStatType03 == type ? row->AdditionStatValue03 : 0;
}

static double OfficeValue(StatType type) {
    auto row = Chart::Rank->GetItem(UserData->Rank);
    if (!row) return 0;
    if (type == SpecialAttackPer) return row->AdditionStatValue01;
    if (type == SpecialAttackRatio) return row->AdditionStatValue02;
    if (type != ChowalAmpli) return row->AbiliValue;
    auto emperor = Chart::RankEmperor::GetNowLevelItem();  // it only adds to an emperor's
    return emperor && emperor->AdditionStatType03 == type && row->AdditionStatType03 == type ? row->AdditionStatValue03
                                                                                             : 0;
}

static float DeployedValue(StatType type) {
    switch (type) {
        case AttackAmpli: return UserPartner->GetPartnerBatchAttack();
        case HpAmpli: return UserPartner->GetPartnerBatchHp();
        case RangeTime: return UserPartner->GetTotalPartnerBatchRangeTime();
        case RangeCharge: return UserPartner->GetTotalPartnerBatchRangePlusRatio();
        case PartnerAttackRatio: return UserPartner->GetNowPartnerCostAbil();
        default: return 0;
    }
}

static float PartnerRankValue(StatType type) {
    if (type == AttackEndRatio) return Chart::Partner::GetRankUpAttackValue();
    if (type == HpEndRatio) return Chart::Partner::GetRankUpHpValue();
    if (type >= WeeCountrySkillCoolTime && type <= GunCountrySkillCoolTime)
        return UserPartner->GetPartnerRankUpCoolTime(countries[int(type) - int(WeeCountrySkillCoolTime)]);
    if (type != ReduceDamage) return UserPartner->GetPartnerElementStat(type);
    float sum = 0;
    for (Country country : countries) sum += UserPartner->GetPartnerReduceDamage(country);
    return sum;
}

static float FriendshipValue() {
    double levels = 0;
    for (Country country : countries) levels += double(UserPartner->GetLevel(country));
    return float(levels) * 0.01f;
}

static float DragonValue(StatType type) {
    constexpr int statsPerElement = int(WaterAddAtk) - int(FireAddAtk);
    return Chart::Dragon::GetStatValue(Define::DragonType((int(type) - int(FireAddAtk)) / statsPerElement), type);
}

static float AdsBuffValue(StatType type) {
    return UserData->GetAdsBuffAbilValue(AdsType(IdOf(type, 0, {AttackRatio, HpRatio, GoldGetRatio, ExpGetRatio})));
}

double PlayerGrowth::LookUp(Source source, StatType type) const {
    switch (source) {
        case Source::Base:
            return Chart::ConstValue->GetValue(type == HpPlus ? Const::CONST_BASE_HP : Const::CONST_BASE_ATTACK);
        case Source::LevelUp: return LevelUpValue(type);
        case Source::Training: return TrainingValue(type);
        case Source::RankStat: return RankStatValue(type);
        case Source::Office: return OfficeValue(type);
        case Source::Emperor: return EmperorValue(type);
        case Source::Horse: return Chart::HorseStat::GetStatValue(type);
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
        case Source::Deployed: return DeployedValue(type);
        case Source::Possession: return UserPartner->GetPartnerHaveAbil();
        case Source::PartnerRank: return PartnerRankValue(type);
        case Source::Dogam: return Chart::DoGam::GetNowDogamAbil(type);
        case Source::Friendship: return FriendshipValue();
        case Source::Troop: return UserPartner->GetStatAbilValueByStatType(type);
        case Source::Brothers: return UserPartner->GetPartnerBrotherStatValue(type);
        case Source::Bond: return Chart::BrotherEnchantAbil::GetStatValue(type);
        case Source::SkillCollection: return UserSkill->GetSkillCollectStatType(type);
        case Source::Offering: return Chart::SkillPrayNeed::GetNowAbilValue();
        case Source::Guild: return MyGuild->GetGuildItem() ? MyGuild->GetGuildItem()->GetSkillAbilValue(type) : 0;
        case Source::AdsBuff: return AdsBuffValue(type);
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
    if (!UserSkill->IsEquipPagiSkill(type)) return {};
    return SpiritSkill{UserSkill->GetEquipPagiSkillValue(type), UserSkill->GetEquipPagiSkillPerValue(type)};
}

static std::span<const int> Page(const vector<int>* slots) { return slots ? *slots : std::span<const int>(); }

std::span<const int> PlayerGrowth::ActiveSkills() const {
    return Page(UserSkill->GetActiveSkillSlot(UserSkill->NowSkillSlot));
}
std::span<const int> PlayerGrowth::PassiveSkills() const {
    return Page(UserSkill->GetPassiveSkillSlot(UserSkill->NowSkillSlot));
}
