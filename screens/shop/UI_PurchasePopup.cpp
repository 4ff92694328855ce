#include "screens/shop/UI_PurchasePopup.h"

#include "core/ui/AlarmManager.h"
#include "records/reward/UserReward.h"
#include "screens/ads/RewardedAdManager.h"
#include "screens/shop/IAPManager.h"
#include "screens/shop/UI_ShopRewardItem.h"

COMPONENT(UI_PurchasePopup);

using namespace Products;
using Menu = Chart::Shop::EnumShopMenuType;

// These run for a month from their purchase, whatever the calendar's limit says.
static bool IsMonthProduct(const Product& product) {
    return product.ShopID == UserReward->MonthShopID01 || product.ShopID == UserReward->MonthShopID02;
}

void UI_PurchasePopup::SetProductID(const Product& item) {
    _item = item;
    _titleText->text = item.UIName;
    _rewardItems.FillSome(int(item.Components.size()),
                          [&](auto& cell, int i) { cell.SetUI(item.Components[i], item.ComponentsCount[i]); });
    _countText->text = Text("구매 가능 ({0}/{1})", GetRemainCount(item), item.BuyCount);
    bool isLimited = item.BuyLimited != Chart::Shop::EnumShopBuyLimited::Unlimited;
    _countText->SetActive(isLimited && item.BuyCount != 0 && !IsMonthProduct(item));
    _countPanel->SetActive(GetPriceGood(item) && (item.MenuType == Menu::Normal || item.MenuType == Menu::Mileage));
    SetCount(1);
}

void UI_PurchasePopup::SetCount(int64_t count) {
    int64_t most = IsMonthProduct(_item) ? 1 : GetMaxCount(_item);
    _nowCount = std::max<int64_t>(1, std::min(count, most));
    _nowCountText->text = std::to_string(_nowCount);
    _purchaseButton->text = GetPriceText(_item, _nowCount);
    _purchaseButton->isOff = most < 1;
}

void UI_PurchasePopup::PurchaseItem() {
    if (!IsMonthProduct(_item) && GetMaxCount(_item) < _nowCount)
        return AlarmManager::instance->ShowAnnounce(
            GetRemainCount(_item) < _nowCount ? "더 이상 구매할 수 없습니다." : "재화가 부족합니다.",
            AnnounceType::Warning);
    if (_item.PriceUnit == Unit::Money) {
        PurchaseInStore();
    } else if (_item.PriceUnit == Unit::Ads) {
        auto reward = [this, item = _item] {
            Dismiss();
            if (GetRemainCount(item) > 0) Deliver(item, 1);
        };
        RewardedAdManager::instance->ShowAds("", {this, reward});
    } else {
        Dismiss();
        Buy(_item, _nowCount);
    }
}

Routine UI_PurchasePopup::PurchaseInStore() {
    co_await IAPManager::instance->Purchase(_item.ProductID);
    Dismiss();
}
