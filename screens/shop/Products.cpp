/*
 * Decides what a product costs, how often it can still be bought and what it grants, and carries
 * out the purchase. Buy checks the condition, the limit and the purse, takes the price, calls
 * Deliver and saves. Deliver is the common end of each way of paying: it counts the purchase,
 * grants the goods and then raises HandleDelivered, so listeners already see the new counts. A
 * caller that uses Deliver directly has to see to the saving itself.
 */
#include "screens/shop/Products.h"

#include "core/util/NumberToString.h"
#include "core/util/TimeText.h"
#include "records/Goods.h"
#include "records/Rewards.h"
#include "records/profile/UserData.h"
#include "records/reward/UserReward.h"
#include "screens/shop/MonthProducts.h"
#include "server/BackendManager.h"
#include "server/data/Item.h"
#include "tables/events/BlossomEvent.h"

namespace Products {

constexpr int64_t mostForFree = 9999;  // at once

int GetPriceGood(const Product& product) {
    return product.PriceUnit == Unit::Dia ? Goods::Diamond : product.PriceUnit == Unit::Mileage ? Goods::Mile : 0;
}

string GetPriceText(const Product& product, int64_t count) {
    if (product.PriceUnit == Unit::Ads) return "<sprite=AdsImage> 무료";
    string price = Extension::FormatCurrencyNumber(product.Price * count);
    return product.PriceUnit == Unit::Money ? "￦" + price : Text("<sprite={0}> {1}", GetPriceGood(product), price);
}

int64_t GetBoughtCount(const Product& product) { return UserReward->ShopPurchaseDict.Get(product.ShopID); }

int64_t GetRemainCount(const Product& product) {
    if (product.MenuType == Chart::Shop::EnumShopMenuType::Month)  // it goes by its own days, not by the calendar
        return MonthProducts::CanPurchase(product.ShopID) ? 1 : 0;
    // The largest number stands for no limit, so that the minimum in GetMaxCount leaves only the
    // purse to decide.
    if (product.BuyLimited == Chart::Shop::EnumShopBuyLimited::Unlimited) return INT64_MAX;
    // Never below 0, even if more were bought than the limit now allows: 5 bought of 3 leaves 0.
    return std::max<int64_t>(0, product.BuyCount - GetBoughtCount(product));
}

int64_t GetMaxCount(const Product& product) {
    int good = GetPriceGood(product);
    // Money and ads buy one at a time. A good buys as many as it covers, rounded down: 2500 owned
    // at a price of 1000 gives 2. A price of 0 would divide by zero, so it takes the fixed maximum
    // instead.
    int64_t payable = !good                ? 1
                      : product.Price <= 0 ? mostForFree
                                           : Truncate<int64_t>(Goods::Owned(good) / double(product.Price));
    return std::min(GetRemainCount(product), payable);
}

bool IsConditionMet(const Product& product) {
    using enum Chart::Shop::EnumShopConditionType;
    switch (product.ConditionType) {
        case Purchase:
            // A monthly product has no other product as its condition; it is held back while its
            // own daily reward waits to be claimed.
            if (product.MenuType == Chart::Shop::EnumShopMenuType::Month)
                return !MonthProducts::CanClaimReward(product.ShopID);
            // Here Condition is the ShopID of another product, which must have been bought first.
            return UserReward->ShopPurchaseDict.Get(int(product.Condition)) > 0;
        case Level: return UserData->Level >= product.Condition;
        case Stage: return UserData->ClearStage >= product.Condition;
        default: return true;
    }
}

// A BuyCount of 0 means that there is no limit, so such a product never sells out.
bool IsSoldOut(const Product& product) { return product.BuyCount != 0 && GetBoughtCount(product) >= product.BuyCount; }
bool CanBuy(const Product& product, int64_t count) { return IsConditionMet(product) && GetMaxCount(product) >= count; }

bool IsOnSale(Chart::Shop::EnumShopMenuType menu) {
    constexpr int newbieEvent = 2;
    if (menu == Chart::Shop::EnumShopMenuType::Step) return Chart::BlossomEvent->IsEventOkTime(holidayEvent);
    if (menu != Chart::Shop::EnumShopMenuType::Newbie) return true;
    // The newbie tab is for accounts created at or after the time in this event's row. Without the
    // row the tab stays closed.
    auto event = Chart::BlossomEvent->GetItem(newbieEvent);
    return event && Util::ToDateTime(UserData->CreateTime) >= Util::ToDateTime(event->ExchangeEndData);
}

bool Buy(const Product& product, int64_t count) {
    if (count < 1 || !CanBuy(product, count)) return false;
    int good = GetPriceGood(product);
    // A price in money or ads has no good to pay with, so unless it is 0 it is refused here; those
    // products reach Deliver by other ways. Two at 300 take 600 in one payment.
    if (product.Price != 0 && !(good && Goods::Pay(good, double(product.Price * count)))) return false;
    Deliver(product, count);
    Backend->UpdateAllGameData();
    return true;
}

Map<int, float> GetGoods(const Product& product, int64_t count) {
    Map<int, float> goods;
    // Components and ComponentsCount run in parallel. Items missing from the table or not marked
    // IsGetReward are left out, and of a repeated item only the first entry counts. An entry of
    // 500 bought 3 times gives 1500.
    for (size_t i = 0; i < product.Components.size(); ++i) {
        auto item = Chart::Item->GetItem(product.Components[i]);
        if (item && item->IsGetReward && !goods.Contains(item->ItemID))
            goods[item->ItemID] = float(product.ComponentsCount[i] * double(count));
    }
    return goods;
}

void Deliver(const Product& product, int64_t count) {
    UserReward->PurchaseInAppProduct(product.ShopID, count);
    Rewards::OnGiven(Rewards::Grant(GetGoods(product, count)), true);  // as a gift it would count once more
    if (Holds(product.Components, Goods::AdFree) && !UserData->IsAdsPurchase) UserData->PurchaseAds();
    HandleDelivered(product);
}

}
