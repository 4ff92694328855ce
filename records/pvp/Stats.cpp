/*
 * Works out the combat figures of a PvP snapshot, mostly by handing its lists to the shared
 * functions in Build. Dice, costume sockets and skill slots are fetched through accessors, which
 * prefer the live records the snapshot was taken from and fall back on its own copies. The rest is
 * read from the snapshot's own fields. Where a row is missing, the lookups here answer 0 or false.
 */
#include "records/Build.h"
#include "records/pvp/UserPVPData.h"
#include "records/sums/Partner.h"
#include "tables/growth/HorseRank.h"

namespace BackendData::GameData {

using Define::PagiSkillType;

int UserPVPData::GetPagiStatLevel(int statID) const {
    auto stat = FindRow(PagiStatList, statID);
    return stat ? stat->RankStatLevel : 0;
}

// Asking for a stat that is missing adds its row, so these two change the list and cannot be
// const. Use a lookup such as GetPagiStatLevel where the list must stay as it is.
UserPVPData::HorseStatData* UserPVPData::GetHorseStatData(int statID) { return &FindOrAddRow(HorseStatList, statID); }
UserPVPData::RankStatData* UserPVPData::GetBookStatData(int statID) { return &FindOrAddRow(BookStatList, statID); }

float UserPVPData::GetHorseRankStat() const {
    auto row = Chart::HorseRank->GetItem(HorseRank);
    return row ? row->AbilValue : 0;
}

float UserPVPData::GetAdsBuffAbilValue(AdsType type) const {
    // The snapshot carries levels for these two buffs only. The others give 0, not the 1 that a
    // buff of level 0 gives.
    if (type != AdsType::ATTACK && type != AdsType::HP) return 0;
    // Level 3 gives 1.3. Whether the buff was running is not asked.
    return 1 + 0.1f * float(type == AdsType::ATTACK ? AttackAdsLevel : HpAdsLevel);
}

float UserPVPData::GetDiceStat(StatType type) const { return Build::DiceStat(&Dice(), type); }

bool UserPVPData::IsEquipItem(int itemID) const {
    auto item = GetItem(itemID);
    // An item that the snapshot does not hold counts as not worn.
    return item && item->ItemIsEquip;
}

float UserPVPData::GetEquipEquipStat(StatType type) const { return Build::WornStat(EquipmentList, type); }
float UserPVPData::GetGetEquipStat(StatType type) const { return Build::OwnedStat(EquipmentList, type); }
float UserPVPData::GetOptionStat(StatType type) const { return Build::OptionStat(EquipmentList, ItemOptions, type); }
float UserPVPData::GetRuneStatValue(StatType type) const {
    return Build::RuneFactor(SoleRuneDatas, std::numeric_limits<int>::max(), type);
}

// Sockets() may be null when the current costume slot has no page, so the pointer is passed on as
// it is.
bool UserPVPData::IsEquipCostumeItem(int costumeID) const { return Build::IsInSocket(Sockets(), costumeID); }
float UserPVPData::GetCostumeOptionStat(StatType type) const {
    return Build::CostumeOptionStat(Sockets(), CostumeOptions, type);
}

int64_t UserPVPData::GetLevel(Country country) const {
    // The order must match the values of Country, which serve as the index. The cast to size_t
    // turns a negative value into a huge one, so a single comparison covers both ends.
    const int64_t levels[] = {WeeFriendlyLevel, ChokFriendlyLevel, OhFriendlyLevel, GunFriendlyLevel};
    return size_t(country) < std::size(levels) ? levels[size_t(country)] : 0;
}

int UserPVPData::GetNowTotalBatchCount() const { return int(std::ranges::count_if(PartnerList, Build::IsDeployed)); }

// Adds up one chart value for each deployed partner, looked up by its ID. With deployed partners
// worth 10 and 15 and an idle one worth 20, the sum is 25.
static float OfDeployed(const Live<PartnerData>& partners, float value(int partnerID)) {
    return Build::SumOfDeployed(partners, [=](auto& partner) { return value(partner.PartnerID); });
}
float UserPVPData::GetPartnerBatchAttack() const {
    return OfDeployed(PartnerList, Chart::Partner::GetBatchAttackValue);
}
float UserPVPData::GetPartnerBatchHp() const { return OfDeployed(PartnerList, Chart::Partner::GetBatchHpValue); }
float UserPVPData::GetTotalPartnerBatchRangeTime() const {
    return OfDeployed(PartnerList, Chart::Partner::GetBatchRangeTime);
}
float UserPVPData::GetTotalPartnerBatchRangePlusRatio() const {
    return OfDeployed(PartnerList, Chart::Partner::GetBatchRangePlus);
}
float UserPVPData::GetPartnerHaveAbil() const {
    // Every partner owned counts here, deployed or not: 10, 15 and an idle 20 make 45.
    return Sum(PartnerList, [](auto& partner) { return Chart::Partner::GetHaveValue(partner.PartnerID); });
}

int UserPVPData::GetBrotherTotalLevel(Country country) const { return Build::BrotherTotalLevel(PartnerList, country); }
float UserPVPData::GetPartnerRankUpCoolTime(Country country) const {
    return Build::RankUpCoolTime(PartnerList, country);
}
float UserPVPData::GetPartnerReduceDamage(Country country) const {
    return Build::RankAbilities(PartnerList, StatType::ReduceDamage, country);
}
float UserPVPData::GetPartnerChowalPer() const { return Build::RankAbilities(PartnerList, StatType::ChowalPer); }
float UserPVPData::GetPartnerChowalRatio() const { return Build::RankAbilities(PartnerList, StatType::ChowalRatio); }
int UserPVPData::GetPartnerDogamLevel(const vector<int>& partnerIDs) const {
    return Build::DogamLevel(PartnerList, partnerIDs);
}

int UserPVPData::GetSkillLevel(int skillID) const {
    auto skill = GetSkill(skillID);
    // Level 0 stands for a skill that is not in the list.
    return skill ? skill->SkillLevel : 0;
}

bool UserPVPData::IsNowEquipSkill(int skillID) const {
    // A skill counts as equipped in either kind of slot. Both come from the preset remembered by
    // the snapshot, not from the one selected since.
    return Holds(GetActiveSkillSlot(), skillID) || Holds(GetPassiveSkillSlot(), skillID);
}

float UserPVPData::GetSkillCollectStatType(StatType type) const {
    return Build::SkillCollectStat(SkillCollectLevel, type);
}

// SpiritSkill gives the matching row or null, and the pointer turned into a bool is the answer.
bool UserPVPData::IsEquipPagiSkill(PagiSkillType type) const { return Build::SpiritSkill(&PagiSkill, type); }

float UserPVPData::GetEquipPagiSkillValue(PagiSkillType type) const {
    auto* row = Build::SpiritSkill(&PagiSkill, type);
    // 0 can mean either no such skill or a row whose value is 0; IsEquipPagiSkill tells them
    // apart.
    return row ? row->AbilValue : 0;
}

float UserPVPData::GetEquipPagiSkillPerValue(PagiSkillType type) const {
    auto* row = Build::SpiritSkill(&PagiSkill, type);
    return row ? row->PerValue : 0;
}

}
