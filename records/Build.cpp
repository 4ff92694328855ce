#include "records/Build.h"

#include "records/partner/Countries.h"
#include "server/data/Formulas.h"
#include "tables/draws/CostumeOption.h"
#include "tables/draws/DiceRandom.h"
#include "tables/draws/EquipOptionRandom.h"
#include "tables/equipment/Equipment.h"
#include "tables/equipment/EquipmentChowal.h"
#include "tables/equipment/SoleStat.h"
#include "tables/skills/PlayerSkillCollection.h"

namespace BackendData::GameData::Build {

float OwnedStat(const Live<ItemData>& items, StatType type) {
    return Sum(items, [=](auto& item) {
        auto row = Chart::Equipment->GetItem(item.ItemID);
        return row ? row->GetOwnedValue(type, item.ItemLevel) : 0;
    });
}

float WornStat(const Live<ItemData>& items, StatType type) {
    return Sum(items, [=](auto& item) {
        if (!item.ItemIsEquip) return 0.f;
        auto row = Chart::Equipment->GetItem(item.ItemID);
        if (!row || row->MainStatType != type) return 0.f;
        auto steps = Chart::EquipmentChowal->GetItemByEquipmentType(row->EquipmentType);
        float factor =
            steps && EquipmentStep(item.ItemID) >= FirstChowalStep ? steps->GetMultiplier(item.ChowalLevel) : 1;
        return factor * row->GetMainValue(item.ItemLevel);
    });
}

static float LinesStat(const Live<ItemOptionData>& lines, const auto& table, StatType type, auto counts) {
    return Sum(lines, [&](auto& line) {
        if (!counts(line.ItemNum)) return 0.f;
        auto row = table->GetItem(line.OptionID);
        return row && row->StatType == type ? line.OptionValue : 0;
    });
}

float OptionStat(const Live<ItemData>& items, const Live<ItemOptionData>& lines, StatType type) {
    vector<int> worn;
    for (auto& item : items)
        if (item.ItemIsEquip) worn.push_back(item.ItemID);
    return LinesStat(lines, Chart::EquipOptionRandom, type, [&](int itemID) { return Holds(worn, itemID); });
}

float RuneFactor(const Live<SoleRuneData>& runes, int points, StatType type) {
    float factor = 1;
    for (auto& rune : runes) {
        auto row = Chart::SoleStat->GetItem(rune.RuneNum);
        if (row && row->StatType == type && row->NeedLevel <= points)
            factor += Define::Util::GetPlusValueAtLevel(rune.RuneLevel, row->StatValue, row->StatLevelUpValue);
    }
    return factor;
}

bool IsInSocket(const Sockets* page, int costumeID) {
    return page && costumeID > 0 && Any(*page, [=](auto& socket) { return socket.CostumeNum == costumeID; });
}

float CostumeOptionStat(const Sockets* page, const Live<ItemOptionData>& lines, StatType type) {
    return LinesStat(lines, Chart::CostumeOption, type, [=](int costumeID) { return IsInSocket(page, costumeID); });
}

float DiceStat(const vector<DiceData>* slot, StatType type) {
    return !slot ? 0 : Sum(*slot, [type](auto& die) {
        auto row = Chart::DiceRandom->GetDiceItem(die.DiceNum);
        return row && row->StatType == type ? die.DiceValue : 0;
    });
}

float SkillCollectStat(const Map<int, int>& levels, StatType type) {
    return Sum(Chart::PlayerSkillCollection->List(),
               [&](auto& row) { return row.AbilType == type ? row.GetValue(levels.Get(row.ItemID)) : 0; });
}

const Chart::PagiSkill::Item* SpiritSkill(int skillID, Define::PagiSkillType type) {
    const Chart::PagiSkill::Item* row = skillID > 0 ? Chart::PagiSkill->GetItem(skillID) : nullptr;
    return row && row->PagiSkillType == type ? row : nullptr;
}

const Chart::PagiSkill::Item* SpiritSkill(const Map<int, int>* slots, Define::PagiSkillType type) {
    if (slots)
        for (auto [slot, skillID] : *slots)
            if (auto* row = SpiritSkill(skillID, type)) return row;
    return nullptr;
}

int DogamLevel(const Live<PartnerData>& partners, const vector<int>& partnerIDs) {
    std::optional<int> lowest;
    for (int partnerID : partnerIDs) {
        auto partner = FindRow(partners, partnerID);
        if (!partner) return 0;
        lowest = std::min(partner->PartnerLevel, lowest.value_or(partner->PartnerLevel));
    }
    return lowest.value_or(0);
}

int BrotherTotalLevel(const Live<PartnerData>& partners, Country country) {
    if (country == Country::None) return 0;
    return Sum(partners, [=](auto& partner) {
        return CountryByRow(partner.PartnerID) == country ? partner.PartnerBrotherLevel : 0;
    });
}

float RankUpCoolTime(const Live<PartnerData>& partners, Country country) {
    return Sum(partners, [=](auto& partner) {
        if (partner.PartnerRankUpNum != 3) return 0.f;
        auto row = Chart::Partner->GetItem(partner.PartnerID);
        bool counts = row && Country(row->CountryType) == country && (row->Grade == "A" || row->Grade == "S");
        return counts ? row->RankAbil03Ratio : 0;
    });
}

float RankAbilities(const Live<PartnerData>& partners, StatType type, std::optional<Country> country) {
    float sum = 0;
    for (auto& partner : partners) {
        if (partner.PartnerRankUpNum < 1) continue;
        auto row = Chart::Partner->GetItem(partner.PartnerID);
        if (!row || row->Grade != "SS" || (country && Country(row->CountryType) != country)) continue;
        if (row->RankAbil01Type == type) sum += row->RankAbil01Ratio;
        if (row->RankAbil02Type == type && partner.PartnerRankUpNum >= 2) sum += row->RankAbil02Ratio;
        if (row->RankAbil03Type == type && partner.PartnerRankUpNum >= 3) sum += row->RankAbil03Ratio;
    }
    return sum;
}

}
