#include "screens/shop/Products.h"

#include "core/util/NumberToString.h"
#include "core/util/TimeText.h"
#include "records/Goods.h"
#include "records/profile/UserData.h"
#include "records/reward/UserReward.h"
#include "screens/rewards/RewardManager.h"
#include "screens/shop/MonthProducts.h"
#include "server/BackendManager.h"
#include "server/data/Item.h"
#include "tables/events/BlossomEvent.h"

namespace Products {

constexpr int64_t mostAtOnce = 9999;

bool IsFree(const Product& product) { return product.Price == 0 && product.PriceUnit != Unit::Ads; }

int GetPriceGood(const Product& product) {
    return product.PriceUnit == Unit::Dia ? Goods::Diamond : product.PriceUnit == Unit::Mileage ? Goods::Mile : 0;
}

string GetPriceText(const Product& product, int64_t count) {
    if (product.PriceUnit == Unit::Ads) return "<sprite=AdsImage> 무료";
    if (IsFree(product)) return "무료 받기";
    string price = Extension::FormatCurrencyNumber(product.Price * count);
    return product.PriceUnit == Unit::Money ? "￦" + price : Text("<sprite={0}> {1}", GetPriceGood(product), price);
}

int64_t GetRemainCount(const Product& product) {
    if (product.MenuType == Chart::Shop::EnumShopMenuType::Month)  // it goes by its own days, not by the calendar
        return MonthProducts::IsRunning(product.ShopID) ? 0 : 1;
    if (product.BuyLimited == Chart::Shop::EnumShopBuyLimited::Unlimited) return mostAtOnce;
    return std::max<int64_t>(0, product.BuyCount - UserReward->ShopPurchaseDict.Get(product.ShopID));
}

int64_t GetMaxCount(const Product& product) {
    int good = GetPriceGood(product);
    int64_t payable = !good                ? 1
                      : product.Price <= 0 ? mostAtOnce
                                           : Truncate<int64_t>(Goods::Owned(good) / double(product.Price));
    return std::min(GetRemainCount(product), payable);
}

string GetLockText(const Product& product) {
    using enum Chart::Shop::EnumShopConditionType;
    int64_t need = product.Condition;
    if (product.ConditionType == Level && UserData->Level < need) return Text("레벨 {0} 달성 시 해금", need);
    if (product.ConditionType == Stage && UserData->ClearStage < need) return Text("스테이지 {0} 클리어 시 해금", need);
    if (product.ConditionType != Purchase || UserReward->ShopPurchaseDict.Get(int(need)) > 0) return {};
    if (product.MenuType == Chart::Shop::EnumShopMenuType::Step) return Text("{0}단계 구매 완료 시 해금", need % 1000);
    return Chart::Shop->GetItem(int(need))->UIName + " 구매 시 해금";
}

string GetRefusal(const Product& product, int64_t count) {
    if (string lock = GetLockText(product); !lock.empty()) return lock;
    if (GetRemainCount(product) < count) return "더 이상 구매할 수 없습니다.";
    return GetMaxCount(product) < count ? "재화가 부족합니다." : "";
}

bool IsOnSale(Chart::Shop::EnumShopMenuType menu) {
    constexpr int newbieEvent = 2;
    if (menu == Chart::Shop::EnumShopMenuType::Step) return Chart::BlossomEvent->IsEventOkTime(holidayEvent);
    if (menu != Chart::Shop::EnumShopMenuType::Newbie) return true;
    auto event = Chart::BlossomEvent->GetItem(newbieEvent);
    return event && Util::ToDateTime(UserData->CreateTime) >= Util::ToDateTime(event->ExchangeEndData);
}

bool IsGiftDue(const Product& product) {
    return (IsFree(product) || product.PriceUnit == Unit::Ads) && IsOnSale(product.MenuType) &&
           GetRefusal(product).empty();
}

bool Buy(const Product& product, int64_t count) {
    if (count < 1 || !GetRefusal(product, count).empty()) return false;
    int good = GetPriceGood(product);
    if (!IsFree(product) && !(good && Goods::Pay(good, double(product.Price * count)))) return false;
    Deliver(product, count);
    Backend->UpdateAllGameData();
    return true;
}

Map<int, float> GetGoods(const Product& product, int64_t count) {
    Map<int, float> goods;
    for (size_t i = 0; i < product.Components.size(); ++i) {
        auto item = Chart::Item->GetItem(product.Components[i]);
        if (item && item->IsGetReward && !goods.Contains(item->ItemID))
            goods[item->ItemID] = float(product.ComponentsCount[i] * double(count));
    }
    return goods;
}

void Deliver(const Product& product, int64_t count) {
    UserReward->PurchaseInAppProduct(product.ShopID, count);
    RewardManager::instance->GetRewardItem(GetGoods(product, count), true);
    if (Holds(product.Components, Goods::AdFree) && !UserData->IsAdsPurchase) UserData->PurchaseAds();
    HandleDelivered(product);
}

}
