#include "screens/partner/brothers/Brotherhood.h"

#include "draws/RandomManager.h"
#include "records/Goods.h"
#include "records/partner/Bond.h"
#include "records/partner/UserPartner.h"
#include "screens/partner/PartnerScreens.h"
#include "tables/draws/BrotherEnchantRandom.h"

namespace Brotherhood {

using Define::StatType;

static StatType InCountry(StatType stat, int country) {
    if (stat == StatType::CountryDamage) return StatType(int(StatType::WeeCountryDamage) + country);
    if (stat == StatType::CountrySkillCoolTime) return StatType(int(StatType::WeeCountrySkillCoolTime) + country);
    return stat;
}

bool HasFreePlace(Define::PartnerCountryType country) {
    return !UserPartner->GetBrotherSlotEquipNum(country) && !PartnerScreens::HeldPartnersOf(country).empty();
}

bool CanEnchant(int partnerID) {
    return UserPartner->GetIsBrotherSlotEquip(partnerID) &&
           UserPartner->GetBrotherLevel(partnerID) < UserPartner->MaxBrotherLevel &&
           Goods::Owned(Goods::Brother) >= GetNeedLevelUpCost(partnerID);
}

bool HasWork(Define::PartnerCountryType country) {
    return HasFreePlace(country) || CanEnchant(UserPartner->GetBrotherSlotEquipNum(country));
}

vector<Line> LinesOf(int partnerID) {
    auto row = Chart::Partner->GetItem(partnerID);
    int level = UserPartner->GetBrotherLevel(partnerID);
    auto& options = UserPartner->GetItem(partnerID)->PartnerBrotherStats;
    vector<Line> lines;
    for (int unlockLevel : Bond::unlockLevels) {
        size_t index = lines.size();
        Line& line = lines.emplace_back(Line{unlockLevel});
        if (level < unlockLevel || index > options.size()) continue;
        auto option = index ? Chart::BrotherRandom->GetItem(options[index - 1])
                            : Chart::BrotherRandom->GetBaseItemByGrade(row->Grade);
        if (!option) continue;
        line.stat = InCountry(option->StatType, row->CountryType);
        line.value = Bond::ValueOf(*option, index, level);
        if (index) line.times = Bond::TimesOf(*UserPartner->GetItem(partnerID), index - 1);
    }
    return lines;
}

float GetNeedLevelUpCost(int partnerID) {
    auto step = Chart::BrotherEnchantRandom->GetEnchantItem(UserPartner->GetBrotherLevel(partnerID));
    return step ? step->GetNeedCount(Chart::Partner->GetItem(partnerID)->Grade) : 0;
}

float GetNeedResetCost(int partnerID) {
    string_view grade = Chart::Partner->GetItem(partnerID)->Grade;  // a myth pays no more than a legend
    return Chart::BrotherEnchantRandom->GetNeedResetItem(UserPartner->GetBrotherLevel(partnerID),
                                                         grade == "SS" ? "S" : grade);
}

Attempt EnchantBrother(int partnerID) {
    int level = UserPartner->GetBrotherLevel(partnerID);
    if (level >= UserPartner->MaxBrotherLevel || !Goods::Pay(Goods::Brother, GetNeedLevelUpCost(partnerID)))
        return Attempt::Refused;
    if (!RandomManager::instance->GetBrotherStatEnchantResult(level + 1)) return Attempt::Failed;
    UserPartner->BrotherLevelUpPartner(partnerID);
    return Attempt::Raised;
}

bool ResetBrother(int partnerID) {
    if (UserPartner->GetItem(partnerID)->PartnerBrotherStats.empty()) return false;
    if (!Goods::Pay(Goods::Brother, GetNeedResetCost(partnerID))) return false;
    UserPartner->ResetBrotherStat(partnerID);
    return true;
}

}
