#include "screens/shop/window/UI_MonthShopItem.h"

#include "core/ui/AlarmManager.h"
#include "core/util/NumberToString.h"
#include "records/Goods.h"
#include "screens/shop/BundleLine.h"
#include "screens/shop/MonthProducts.h"
#include "screens/shop/UI_PurchasePopup.h"

COMPONENT(UI_MonthShopItem);

using MonthProducts::Both;

void UI_MonthShopItem::SetProduct(int shopID) {
    _shopID = shopID;
    BundleLine::Fill(_rewardItems, MonthProducts::GetDailyReward(shopID));
    if (shopID == Both) {
        object.box.frame = {"Shop_Goldcard_1"};
        _shopTitleText->text = "추가 혜택";
        _image->sprite = {"Shop_Gift"};
        _shopDetailText->text = "두 증서를 모두 가진 동안";
        _dailyText->text = "매일 추가 보상";
        return;
    }
    auto product = Chart::Shop->GetItem(shopID);
    _shopTitleText->text = product->UIName;
    _image->sprite = {product->UIIconName};
    _shopDetailText->text = "구매 즉시";
    for (auto [itemID, count] : Products::GetGoods(*product))
        if (itemID != Goods::MonthProduct01 && itemID != Goods::MonthProduct02)
            _shopDetailText->text += Text(" <sprite={0}> {1}", itemID, Extension::FormatCurrencyNumber(count));
    _dailyText->text = Text("{0}일 동안 매일 접속해서 받기", MonthProducts::RewardPeriodDays);
    _purchaseButton->text = Products::GetPriceText(*product);
}

void UI_MonthShopItem::RefreshUI() {
    int days = MonthProducts::GetRemainDay(_shopID);
    _shopStateText->text = days == 0         ? "혜택 미적용"
                           : _shopID == Both ? "<#00ff00>혜택 적용중</color>"
                                             : Text("<#00ff00>{0}일 남음</color>", days);
    bool isForSale = days == 0 && _shopID != Both;
    _purchaseButton->SetActive(isForSale);
    _getButton->SetActive(!isForSale);
    _getButton->isOff = !MonthProducts::CanClaimReward(_shopID);
    _getButton->text = days > 0 && _getButton->isOff ? "수령 완료" : "받기";
}

void UI_MonthShopItem::BuyItem() { UI_PurchasePopup::Offer(*Chart::Shop->GetItem(_shopID)); }

void UI_MonthShopItem::ClaimReward() {
    if (!MonthProducts::ClaimReward(_shopID))
        Refuse(MonthProducts::IsRunning(_shopID) ? "금일 보상을 수령하였습니다."
                                                 : "두 증서를 모두 가진 동안 받을 수 있습니다.",
               AnnounceType::Normal);
    RefreshUI();
}
