#include "records/Rewards.h"

#include "records/Goods.h"
#include "records/Notices.h"
#include "records/account/UserServerData.h"
#include "records/equipment/UserEquipment.h"
#include "records/event/UserFamiliyEvent.h"
#include "records/partner/UserPartner.h"
#include "records/profile/UserData.h"
#include "records/reward/UserReward.h"
#include "records/skill/UserSkill.h"
#include "tables/dungeons/DG01.h"
#include "tables/dungeons/DG02.h"
#include "tables/dungeons/DG03.h"
#include "tables/equipment/Costume.h"

namespace Rewards {

Map<int, float> Draw(const vector<int>& itemIDs, float count) {
    Map<int, float> drawn;
    for (int left = Truncate<int>(count); left > 0; --left) ++drawn[itemIDs[Random::Range(0, int(itemIDs.size()))]];
    return drawn;
}

static Map<int, float> GrantGood(int itemID, float count) {
    constexpr int first = Goods::FirstCountryBatch;
    switch (itemID) {
        case Goods::PartnerBatch: return Grant(Draw({first, first + 1, first + 2, first + 3}, count));
        case Goods::AdFree: UserData->PurchaseAds(); break;
        case Goods::MonthProduct01: UserReward->PurchaseMonthShopItem(UserReward->MonthShopID01); break;
        case Goods::MonthProduct02: UserReward->PurchaseMonthShopItem(UserReward->MonthShopID02); break;
        default: Goods::Add(itemID, count);
    }
    return {{itemID, count}};
}

static Map<int, float> GrantCostume(int costumeID, float count) {
    auto row = CheckRow(Chart::Costume, costumeID);
    if (!row) return {};
    bool isNew = !UserServerData->IsHaveCostume(costumeID) && UserServerData->AddCostume(costumeID);
    float spare = std::floor(count) - isNew;
    auto granted = Grant(Goods::Feather, spare * float(row->NeedCount));
    if (!isNew) return granted;
    granted[costumeID] = 1;
    return granted;
}

static Map<int, float> GrantCard(const Chart::Item::Item& card, float count) {
    if (!card.ArrayItem.empty()) return Grant(Draw(card.ArrayItem, count));
    LogOnce(Text("Item {0} has no partner in its ArrayItem: it is skipped", card.ItemID));
    return {};
}

Map<int, float> Grant(int itemID, float count) {
    using Define::ItemType;
    if (!(count >= 1)) return {};
    auto item = CheckRow(Chart::Item, itemID);
    if (!item) return {};
    switch (item->ItemType) {
        case ItemType::Goods: return GrantGood(itemID, count);
        case ItemType::Costume: return GrantCostume(itemID, count);
        case ItemType::PartnerRandom: return GrantCard(*item, count);
        case ItemType::Equipment: UserEquipment->AddItem(itemID, Truncate<int64_t>(count)); break;
        case ItemType::Partner: UserPartner->AddPartner(itemID, Truncate<int64_t>(count)); break;
        case ItemType::Skill:
            UserSkill->AddSkill(itemID, Truncate<int>(count));
            UserSkill->HandleSkillCountChange();
            break;
        case ItemType::Event: UserFamiliyEvent->AddEventItemCount(Truncate<int>(count)); break;
        case ItemType::Array:
            for (int good : item->ArrayItem) GrantGood(good, count);
            break;
        case ItemType::Null: return {};
    }
    return {{itemID, count}};
}

Map<int, float> Grant(const Map<int, float>& items) {
    Map<int, float> granted;
    for (auto [itemID, count] : items)
        for (auto [result, amount] : Grant(itemID, count)) Gain(granted[result], amount);
    return granted;
}

// A deed that is given stands for a purchase at the shop: of several books, for the first not bought yet.
static void CountPurchase(int itemID, float count) {
    constexpr int lastDeed = 9510;
    if (itemID < Goods::AdFree || itemID > lastDeed) return;
    auto products = Where(Chart::Shop->List(), [=](auto& product) { return Holds(product.Components, itemID); });
    auto bought = [](auto* product) { return UserReward->ShopPurchaseDict.Get(product->ShopID); };
    for (float left = std::min(count, float(products.size())); left >= 1; --left)
        UserReward->PurchaseInAppProduct((*std::ranges::min_element(products, {}, bought))->ShopID, 1);
}

Map<int, float> Give(const Map<int, float>& items, bool isShown) {
    for (auto [itemID, count] : items) CountPurchase(itemID, count);
    auto granted = Grant(items);
    OnGiven(granted, isShown);
    return granted;
}

Map<int, float> OfDungeon(EnumDungeonType type, double level, int64_t count) {
    int step = Truncate<int>(level);
    switch (type) {
        case EnumDungeonType::DG01: return Chart::DG01->GetClearReward(float(level), count);
        case EnumDungeonType::DG02: return Chart::DG02->GetClearReward(level, count);
        case EnumDungeonType::DG03: return Chart::DG03->GetClearRealReward(step, count);
        case EnumDungeonType::DG04: return Chart::DG02->GetClearDG04Reward(float(step), count);
        case EnumDungeonType::DG05: return Chart::DG02->GetClearDG05Reward(float(step), count);
        case EnumDungeonType::DG06: return Chart::DG02->GetClearDG06Reward(float(step), count);
        case EnumDungeonType::DG07: return Chart::DG02->GetClearDG07Reward(float(step), count);
        case EnumDungeonType::DG08: return Chart::DG02->GetClearDG08Reward(float(step), count);
        default: return {};
    }
}

}
