#include "screens/shop/Products.h"

#include "core/Above.h"
#include "core/util/NumberToString.h"
#include "records/Goods.h"
#include "records/profile/UserData.h"
#include "records/reward/UserReward.h"
#include "server/data/Item.h"

namespace Products {

constexpr int64_t mostAtOnce = 9999;

int GetPriceGood(const Product& product) {
    return product.PriceUnit == Unit::Dia ? Goods::Diamond : product.PriceUnit == Unit::Mileage ? Goods::Mile : 0;
}

string GetPriceText(const Product& product, int64_t count) {
    if (product.PriceUnit == Unit::Ads) return "<sprite=AdsImage> 무료";
    string price = Extension::FormatCurrencyNumber(product.Price * count);
    return product.PriceUnit == Unit::Money ? "￦" + price : Text("<sprite={0}> {1}", GetPriceGood(product), price);
}

int64_t GetRemainCount(const Product& product) {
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

bool Buy(const Product& product, int64_t count) {
    int good = GetPriceGood(product);
    if (!good || count < 1 || count > GetMaxCount(product)) return false;
    if (!Goods::Pay(good, double(product.Price * count))) return false;
    Deliver(product, count);
    Above::UpdateAllGameData();
    return true;
}

void Deliver(const Product& product, int64_t count) {
    Map<int, float> goods;
    for (size_t i = 0; i < product.Components.size(); ++i) {
        auto item = Chart::Item->GetItem(product.Components[i]);
        if (item && item->IsGetReward && !goods.Contains(item->ItemID))
            goods[item->ItemID] = float(product.ComponentsCount[i] * double(count));
    }
    UserReward->PurchaseInAppProduct(product.ShopID, count);
    Above::GetRewardItem(goods, true);
    if (Holds(product.Components, Goods::AdFree) && !UserData->IsAdsPurchase) UserData->PurchaseAds();
    HandleDelivered(product);
}

}
