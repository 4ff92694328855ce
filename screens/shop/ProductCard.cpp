/*
 * Draws one product in two steps. Its looks and goods are redrawn only when the ShopID changes,
 * while its limit, lock and price are redrawn on each Show, because a purchase or a change in the
 * purse alters them. The card keeps nothing of the product but its ShopID, by which BuyItem finds
 * the row again for the purchase popup, so Show has to come first.
 */
#include "screens/shop/ProductCard.h"

#include "core/ui/widgets/UI_AlarmPoint.h"
#include "core/util/NumberToString.h"
#include "engine/motion/particles.h"
#include "records/Goods.h"
#include "screens/shop/BundleLine.h"
#include "screens/shop/UI_PurchasePopup.h"
#include "server/data/Item.h"

COMPONENT(ProductCard);

using namespace Products;
using Menu = Chart::Shop::EnumShopMenuType;
using Limit = Chart::Shop::EnumShopBuyLimited;

constexpr string_view redGround = "Frame_Horse_Red";

// A free product or one paid by an ad gets the gold card whatever its menu, so that test stands
// before the switch.
static string_view GroundOf(const Product& product) {
    if (IsFree(product) || product.PriceUnit == Unit::Ads) return "Shop_Goldcard_1";
    switch (product.MenuType) {
        case Menu::Week:
        case Menu::Newbie: return redGround;
        case Menu::Dia:
        case Menu::Today: return "Frame_Horse_Blue";
        case Menu::Normal: return "NormalStageButton";
        default: return "Shop_Chestcard_1";
    }
}

static string_view NameOf(Limit limit) {
    return limit == Limit::Day ? "일일" : limit == Limit::Week ? "주간" : limit == Limit::Month ? "월간" : "구매제한";
}

void ProductCard::Show(const Product& product, bool isSmall) {
    if (std::exchange(_nowProductNum, product.ShopID) != product.ShopID) ShowGoods(product, isSmall);
    ShowPrice(product);
}

void ProductCard::ShowGoods(const Product& product, bool isSmall) {
    object.box.frame = {string(GroundOf(product))};
    _glowImage->SetActive(GroundOf(product) != redGround);  // rays on red recall a flag that players resent
    _glints->SetActive(!isSmall);
    _packageNameText->text = product.UIName;
    _packageImage->object.box.axes[Box::Down].near = Box::Length::Units(isSmall ? -4 : 44);  // below the badges
    _packageImage->sprite = {product.UIIconName};

    Map<int, float> goods;
    float mileage = 0;
    // Mileage has a line of its own on the card and must not appear among the goods: 500 diamonds
    // and 30 mileage leave one entry in goods and 30 in mileage.
    for (auto [itemID, count] : GetGoods(product)) (itemID == Goods::Mile ? mileage : goods[itemID]) = count;
    _mileCountText->SetActive(mileage > 0);
    _mileCountText->text = Text("<sprite={0}> +{1}", Goods::Mile, Extension::FormatCurrencyNumber(mileage));
    _getCountText->SetActive(isSmall);
    // Both this and the detail text read the first component, so a product needs at least one.
    _getCountText->text = "x" + Extension::FormatCurrencyNumber(product.ComponentsCount.at(0));
    _contents->SetActive(!isSmall);
    BundleLine::Fill(_rewardItems, goods);
    _detailText->SetActive(goods.size() == 1 || goods.Contains(Goods::AdFree));
    _detailText->text = Chart::Item->GetItem(product.Components.at(0))->ItemDetail;
}

void ProductCard::ShowPrice(const Product& product) {
    int64_t remain = GetRemainCount(product);
    _flagText->SetActive(product.BuyLimited != Limit::Unlimited);
    _flagText->text = Text("{0}\n{1}/{2}", NameOf(product.BuyLimited), remain, product.BuyCount);

    _lockPanelText->text = GetLockText(product);
    // Sold out outweighs locked, so exactly one of the three shows: the completed sign, the lock
    // panel or the purchase button.
    bool isSoldOut = remain == 0, isLocked = !isSoldOut && !_lockPanelText->text.empty();
    _purchaseCompleteObj->SetActive(isSoldOut);
    _display->box.isGrey = isSoldOut;
    _lockPanel->SetActive(isLocked);
    _purchaseButton->SetActive(!isSoldOut && !isLocked);
    _giftDot->OnOffPointImage(IsGiftDue(product));
    // What the purse cannot pay keeps its button, switched off and with the price in red, so the
    // player still sees the cost.
    bool isPayable = GetMaxCount(product) > 0;
    _purchaseButton->isOff = !isPayable;
    _purchaseButton->text = (isPayable ? "" : "<#FF8A78>") + GetPriceText(product);
}

void ProductCard::BuyItem() { UI_PurchasePopup::Offer(*Chart::Shop->GetItem(_nowProductNum)); }
