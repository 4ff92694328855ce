/*
 * Works out shares of a stat from the profile, partner or skill object it is handed. The templates
 * take whatever type has the right methods, so records and snapshot follow one rule without a
 * common base class. The plain functions need just a stat, a rank or a table row.
 */
#pragma once
#include "battle/stats/Growth.h"
#include "core/defs/Items.h"
#include "core/defs/Kinds.h"
#include "core/defs/Skills.h"
#include "core/defs/Stats.h"
#include "tables/growth/RankEmperor.h"
#include "tables/growth/RankStat.h"
#include "tables/growth/Training.h"

// Shares of a stat that the player's records and the opponent's snapshot give by the same rule.
namespace Share {

using Define::StatType;
using Country = Define::PartnerCountryType;
using Emperor = Found<const Chart::RankEmperor::Item>;

// OfCountries() indexes this by a stat's distance from WeeCountrySkillCoolTime, so the order must
// follow those stats.
constexpr Country countries[] = {Country::Wee, Country::Chok, Country::Oh, Country::Gun};

// The rows of the three ladders are known by their ids.
int LevelUpID(StatType type);
int TrainingID(StatType type);
int RankStatID(StatType type);
AdsType AdsBuffOf(StatType type);

double OfEmperor(Emperor row, StatType type);
double OfOffice(int rank, Emperor emperor, StatType type);

// An untrained stat is still looked up, at level 0, while OfRankStat() gives 0 without asking its
// table.
float OfTraining(auto& profile, StatType type) {
    auto stat = profile.GetTrainingStatData(TrainingID(type));
    return Chart::Training->GetStatValue(TrainingID(type), stat ? stat->StatLevel : 0);
}

float OfRankStat(auto& profile, StatType type) {
    auto stat = profile.GetRankStatData(RankStatID(type));
    return stat ? Chart::RankStat->GetStatValue(RankStatID(type), stat->RankStatLevel) : 0;
}

float OfDeployed(auto& partners, StatType type) {
    switch (type) {
        case StatType::AttackAmpli: return partners.GetPartnerBatchAttack();
        case StatType::HpAmpli: return partners.GetPartnerBatchHp();
        case StatType::RangeTime: return partners.GetTotalPartnerBatchRangeTime();
        case StatType::RangeCharge: return partners.GetTotalPartnerBatchRangePlusRatio();
        default: return 0;
    }
}

// What the ranks of a country's partners give; none for another stat.
std::optional<float> OfCountries(auto& partners, StatType type) {
    if (type >= StatType::WeeCountrySkillCoolTime && type <= StatType::GunCountrySkillCoolTime)
        return partners.GetPartnerRankUpCoolTime(countries[int(type) - int(StatType::WeeCountrySkillCoolTime)]);
    // A cool time belongs to one country, but ReduceDamage is summed over all four.
    if (type != StatType::ReduceDamage) return {};
    float sum = 0;
    for (Country country : countries) sum += partners.GetPartnerReduceDamage(country);
    return sum;
}

// None while no spirit of this type is equipped, which a caller can so tell from a value of 0.
std::optional<SpiritSkill> SpiritOf(auto& skills, Define::PagiSkillType type) {
    if (!skills.IsEquipPagiSkill(type)) return {};
    return SpiritSkill{skills.GetEquipPagiSkillValue(type), skills.GetEquipPagiSkillPerValue(type)};
}

// Levels of 3, 5, 0 and 12 make 20, and so a share of 0.2.
float OfFriendship(auto& partners) {
    double levels = 0;
    for (Country country : countries) levels += double(partners.GetLevel(country));
    return float(levels) * 0.01f;
}

}
