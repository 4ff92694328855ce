/*
 * Takes a product through the choice of a count to its payment. SetProductID keeps a copy of the
 * row, and each count button goes through SetCount, which holds the count within what limit and
 * purse allow and updates the price. OnPurchaseButton checks once more and then goes to the store,
 * to an ad or to Products::Buy, depending on the price unit.
 */
#include "screens/shop/UI_PurchasePopup.h"

#include "core/ui/UIManager.h"
#include "screens/ads/RewardedAdManager.h"
#include "screens/shop/IAPManager.h"
#include "screens/shop/UI_ShopRewardItem.h"

COMPONENT(UI_PurchasePopup);

using namespace Products;
using Menu = Chart::Shop::EnumShopMenuType;

void UI_PurchasePopup::Offer(const Product& product) { UI->ShowPopupUI<UI_PurchasePopup>()->SetProductID(product); }

void UI_PurchasePopup::SetProductID(const Product& item) {
    _item = item;
    _titleText->text = item.UIName;
    _rewardItems.FillSome(int(item.Components.size()),
                          [&](auto& cell, int i) { cell.SetUI(item.Components[i], item.ComponentsCount[i]); });
    _countText->text = Text("구매 가능 ({0}/{1})", item.BuyCount - GetBoughtCount(item), item.BuyCount);
    _countText->SetActive(item.BuyCount != 0 && item.MenuType != Menu::Month);
    _countPanel->SetActive(item.MenuType == Menu::Normal || item.MenuType == Menu::Mileage);
    SetCount(1);
}

void UI_PurchasePopup::SetCount(int64_t count) {
    // The outer max wins: when nothing can be bought GetMaxCount gives 0, yet the popup shows 1
    // and its price, with the button off. The max button relies on this clamp too, as it asks for
    // INT64_MAX.
    _nowCount = std::max<int64_t>(1, std::min(count, GetMaxCount(_item)));
    _nowCountText->text = std::to_string(_nowCount);
    _purchaseButton->text = GetPriceText(_item, _nowCount);
    _purchaseButton->isOff = !CanBuy(_item);
}

void UI_PurchasePopup::OnPurchaseButton() {
    if (!CanBuy(_item, _nowCount)) return;
    if (_item.PriceUnit == Unit::Money) PurchaseItem();
    else PurchaseNeedItem();
}

Routine UI_PurchasePopup::PurchaseItem() {
    co_await IAPManager::instance->Purchase(_item.ProductID);
    Dismiss();
}

void UI_PurchasePopup::PurchaseNeedItem() {
    if (_item.PriceUnit != Unit::Ads) {
        Dismiss();
        Buy(_item, _nowCount);
        return;
    }
    // The lambda holds its own copy of the product, so the reward does not depend on what _item is
    // when the ad ends.
    auto reward = [this, item = _item] {
        Dismiss();
        // The limit is read again, since it may have been used up while the ad ran.
        if (GetRemainCount(item) > 0) Deliver(item, 1);
    };
    RewardedAdManager::instance->ShowAds("", {this, reward});
}
