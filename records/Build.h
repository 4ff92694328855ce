#pragma once
#include "core/defs/Items.h"
#include "core/defs/Skills.h"
#include "core/defs/Stats.h"
#include "records/Amounts.h"
#include "records/account/UserServerData.h"
#include "records/partner/UserPartnerRow.h"
#include "records/profile/UserDataRow.h"
#include "tables/skills/PagiSkill.h"

// What the lists of a lord add up to: the player's records and the opponent's snapshot share these rules.
// An id without a design row gives nothing.
namespace BackendData::GameData::Build {

using Define::StatType;
using Country = Define::PartnerCountryType;
using Sockets = vector<CostumeOptionData>;

float OwnedStat(const Live<ItemData>& items, StatType type);
float WornStat(const Live<ItemData>& items, StatType type);
float OptionStat(const Live<ItemData>& items, const Live<ItemOptionData>& lines, StatType type);  // of what is worn
float RuneFactor(const Live<SoleRuneData>& runes, int points, StatType type);

bool IsInSocket(const Sockets* page, int costumeID);
float CostumeOptionStat(const Sockets* page, const Live<ItemOptionData>& lines, StatType type);

float DiceStat(const vector<DiceData>* slot, StatType type);
float SkillCollectStat(const Map<int, int>& levels, StatType type);
const Chart::PagiSkill::Item* SpiritSkill(int skillID, Define::PagiSkillType type);  // if it is of that type
const Chart::PagiSkill::Item* SpiritSkill(const Map<int, int>* slots, Define::PagiSkillType type);

inline bool IsDeployed(const PartnerData& partner) { return partner.PartnerBatchNum > 0; }
template <class Value> auto SumOfDeployed(const Live<PartnerData>& partners, Value value) {
    return Sum(partners, [&](auto& partner) { return IsDeployed(partner) ? value(partner) : 0; });
}
int DogamLevel(const Live<PartnerData>& partners, const vector<int>& partnerIDs);
int BrotherTotalLevel(const Live<PartnerData>& partners, Country country);
float RankUpCoolTime(const Live<PartnerData>& partners, Country country);
// What the rank-ups of the partners of grade SS add.
float RankAbilities(const Live<PartnerData>& partners, StatType type, std::optional<Country> country = {});

}
