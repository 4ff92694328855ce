#include "screens/partner/roster/Growth.h"

#include "draws/RandomManager.h"
#include "records/Goods.h"
#include "screens/partner/PartnerScreens.h"
#include "screens/partner/fusion/PartnerFusion.h"
#include "screens/rewards/RewardManager.h"
#include "server/BackendManager.h"

namespace PartnerGrowth {

PartnerLevelUpResult IsCheckOkLevelUp(int partnerID) {
    using enum PartnerLevelUpResult;
    auto row = Chart::Partner->GetItem(partnerID);
    auto owned = UserPartner->GetItem(partnerID);
    if (!owned) return NullPartner;
    if (row && owned->PartnerLevel >= row->MaxGrade) return MaxLevel;
    int64_t need = GetNeedCount(partnerID);
    if (need < 0) return WrongNeedItem;
    return double(need) > Goods::Owned(UserPartner->GetNeedEnchantItemNum(*row)) ? NotEnoughItem : Success;
}

int64_t GetNeedCount(int partnerID) {
    auto row = Chart::Partner->GetItem(partnerID);
    auto owned = UserPartner->GetItem(partnerID);
    return row && owned ? row->LevelCost(owned->PartnerLevel) : -1;
}

bool LevelUp(int partnerID) {
    if (!UserPartner->LevelUpParnter(partnerID)) return false;
    Above::AddMission(Define::MissionContentType::EnchantPartner, 1);
    return true;
}

int MaxRankUp(const Chart::Partner::Item& row) {
    return Define::GradeByInt[row.Grade] < Define::GradeByInt["A"] ? 2 : 3;
}

int64_t RankUpCost(int partnerID) {
    auto row = Chart::Partner->GetItem(partnerID);
    auto owned = UserPartner->GetItem(partnerID);
    int step = owned ? owned->PartnerRankUpNum : 0;
    return step < MaxRankUp(*row) ? row->RankUpCost(step) : 0;
}

bool HasWork(Define::PartnerUIType menu, int partnerID) {
    if (menu == Define::PartnerUIType::Enchant)  // potions are for those who fight
        return (UserPartner->IsBatchItem(partnerID) || UserPartner->GetIsBrotherSlotEquip(partnerID)) &&
               UserPartner->CanLevelUp(partnerID);
    auto owned = UserPartner->GetItem(partnerID);
    if (!owned || owned->PartnerCount < 1) return false;
    int64_t cost = RankUpCost(partnerID);
    return cost > 0 && owned->PartnerCount >= cost;
}

bool HasWork(Define::PartnerUIType menu, Define::PartnerCountryType country) {
    if (menu != Define::PartnerUIType::Fusion)
        return Any(PartnerScreens::PartnersOf(country), [=](auto* row) { return HasWork(menu, row->PartnerID); });
    for (int grade = 0; grade + 1 < std::ssize(PartnerFusion::grades); ++grade)
        if (PartnerFusion{country, grade, {}}.HasWork()) return true;
    return false;
}

int ExchangePrice(int partnerID) {
    static const Lookup<string_view, int> prices = {{"A", 3000}, {"S", 20000}, {"SS", 80000}};
    auto owned = UserPartner->GetItem(partnerID);
    return owned && owned->PartnerCount > 0 ? prices[Chart::Partner->GetItem(partnerID)->Grade] : 0;
}

Map<int, int64_t> TryChangeItem(int partnerID) {
    int price = ExchangePrice(partnerID);
    if (!price || !Goods::Pay(Goods::Diamond, price)) return {};
    auto row = Chart::Partner->GetItem(partnerID);
    auto drawn = RandomManager::instance->GetCardNumByRank(1, row->Grade, PartnerScreens::Country(row->CountryType));
    UserPartner->AddPartner(partnerID, -1, false, false);
    for (auto [drawnID, count] : drawn) {
        RewardManager::instance->GetPartnerChangeItem(drawnID, float(count), true);
        if (row->Grade == "SS") Backend->InsertLog(LogType::ChangePartner, Text("{0} -> {1}", partnerID, drawnID), 10);
    }
    UserPartner->OnPartnerCountChange();
    Backend->UpdateAllGameData();
    return drawn;
}

}
