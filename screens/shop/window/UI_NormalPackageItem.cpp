#include "screens/shop/window/UI_NormalPackageItem.h"

#include "core/util/NumberToString.h"
#include "records/Goods.h"

COMPONENT(UI_NormalPackageItem);

using namespace Products;
using Menu = Chart::Shop::EnumShopMenuType;

static bool CanPay(const Products::Product& product) {
    int good = GetPriceGood(product);
    return !good || Goods::Owned(good) >= double(product.Price);
}

void UI_NormalPackageItem::SetUI(const Product& product) {
    _nowProductNum = product.ShopID;
    SetGround(product.MenuType == Menu::Normal    ? "NormalStageButton"
              : product.MenuType == Menu::Mileage ? "Shop_Chestcard_1"
                                                  : "Frame_Horse_Blue");
    _packageNameText->text = product.UIName;
    _packageImage->sprite = {product.MenuType == Menu::Dia ? product.UIIconName
                                                           : std::to_string(product.Components.at(0))};
    _getCountText->text = Extension::FormatCurrencyNumber(product.ComponentsCount.at(0));
    SetFlagUI(product);
    SetMileUI(product);
    SetSoldOutUI(product);
    _purchaseButton->SetActive(true);
    _purchaseButton->isOff = IsSoldOut(product);
    _purchaseButton->text = (CanPay(product) ? "" : "<#FF0000>") + GetPriceText(product);
}

void UI_NormalPackageItem::BuyItem() {
    bool isWithinLimit = Shown().BuyLimited == Chart::Shop::EnumShopBuyLimited::Ads || GetRemainCount(Shown()) > 0;
    if (isWithinLimit && CanPay(Shown())) ProductCard::BuyItem();
}
