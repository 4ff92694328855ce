#include "screens/shop/window/ProductCard.h"

#include "core/util/NumberToString.h"
#include "records/Goods.h"
#include "screens/shop/UI_PurchasePopup.h"
#include "screens/shop/UI_ShopRewardItem.h"

COMPONENT(ProductCard);

using namespace Products;
using Limit = Chart::Shop::EnumShopBuyLimited;

constexpr string_view redGround = "Frame_Horse_Red";

string_view ProductCard::GroundOf(const Product& bundle) {
    return bundle.MenuType == Chart::Shop::EnumShopMenuType::Special ? "Shop_Chestcard_1" : redGround;
}

void ProductCard::SetGround(string_view frame) {
    object.box.frame = {string(frame)};
    _glowImage->SetActive(frame != redGround);  // rays on red recall a flag that players resent
}

bool ProductCard::IsLocked(const Product& product) {
    return product.ConditionType == Chart::Shop::EnumShopConditionType::Purchase && !IsConditionMet(product);
}

void ProductCard::SetBundleUI(const Product& product) {
    _purchaseButton->isOff = IsLocked(product);
    SetSoldOutUI(product);
    if (std::exchange(_nowProductNum, product.ShopID) == product.ShopID) return;
    _packageNameText->text = product.UIName;
    _packageImage->sprite = {product.UIIconName};
    _purchaseButton->text = "￦" + Extension::FormatCurrencyNumber(double(product.Price));
    _rewardItems.Clear();
    for (size_t i = 0; i < product.Components.size(); ++i)
        if (product.Components[i] != Goods::Mile)
            _rewardItems.Add().SetUI(product.Components[i], product.ComponentsCount[i]);
}

void ProductCard::SetSoldOutUI(const Product& product) {
    bool isSoldOut = IsSoldOut(product);
    _purchaseButton->SetActive(!isSoldOut);
    _purchaseCompleteObj->SetActive(isSoldOut);
    _packageImage->object.box.isGrey = isSoldOut;
}

void ProductCard::SetMileUI(const Product& product) {
    std::optional<double> mileage;
    for (size_t i = 0; i < product.Components.size(); ++i)
        if (product.Components[i] == Goods::Mile) mileage = product.ComponentsCount[i];
    _mileCountText->SetActive(mileage.has_value());
    if (mileage)
        _mileCountText->text = Text("<sprite={0}> +{1}", Goods::Mile, Extension::FormatCurrencyNumber(*mileage));
}

void ProductCard::SetFlagUI(const Product& product) {
    constexpr string_view names[] = {"구매제한", "일일", "주간", "월간"};
    _flagText->SetActive(product.BuyLimited != Limit::Unlimited);
    if (size_t limit = size_t(product.BuyLimited); limit < std::size(names))
        _flagText->text =
            Text("{0}\n{1}/{2}", names[limit], product.BuyCount - GetBoughtCount(product), product.BuyCount);
}

void ProductCard::BuyItem() {
    if (IsConditionMet(Shown())) UI_PurchasePopup::Offer(Shown());
}
