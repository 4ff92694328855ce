#include "screens/shop/window/UI_MonthPanel.h"

#include "core/ui/AlarmManager.h"
#include "records/reward/UserReward.h"
#include "screens/shop/MonthProducts.h"
#include "screens/shop/UI_PurchasePopup.h"
#include "screens/shop/window/BundleLine.h"

COMPONENT(UI_MonthShopItem);
COMPONENT(UI_MonthPanel);

using MonthProducts::Both;

static void Claim(int shopID) {
    if (!MonthProducts::ClaimReward(shopID)) Announce("금일 보상을 수령하였습니다.");
}

void UI_MonthShopItem::SetProduct(int shopID) {
    _shopID = shopID;
    auto product = Chart::Shop->GetItem(shopID);
    _shopTitleText->text = product->UIName;
    _image->sprite = {product->UIIconName};
    _shopDetailText->text = Text("{0}일 동안 매일 접속해서 받기", MonthProducts::RewardPeriodDays);
    _purchaseButton->text = Products::GetPriceText(*product);
    BundleLine::Fill(_rewardItems, MonthProducts::GetDailyReward(shopID));
}

void UI_MonthShopItem::SetUI() {
    bool canPurchase = MonthProducts::CanPurchase(_shopID);
    _shopStateText->text =
        canPurchase ? "혜택 미적용" : Text("<#00ff00>{0}일 남음</color>", MonthProducts::GetRemainDay(_shopID));
    _purchaseButton->SetActive(canPurchase);
    _getButton->SetActive(!canPurchase);
    _getButton->isOff = !MonthProducts::CanClaimReward(_shopID);
}

void UI_MonthShopItem::BuyItem() {
    auto product = Chart::Shop->GetItem(_shopID);
    if (product && Products::IsConditionMet(*product)) UI_PurchasePopup::Offer(*product);
}

void UI_MonthShopItem::ClaimReward() {
    Claim(_shopID);
    SetUI();
}

void UI_MonthPanel::Stock() {
    _MonthShopItems[0]->SetProduct(UserReward->MonthShopID01);
    _MonthShopItems[1]->SetProduct(UserReward->MonthShopID02);
    BundleLine::Fill(_rewardItems, MonthProducts::GetDailyReward(Both));
}

void UI_MonthPanel::SetUI() {
    if (_rewardItems.size() == 0) Stock();
    for (auto& item : _MonthShopItems) item->SetUI();
    _stateText->text = UserReward->IsOnAdditionMonthReward() ? "<#00ff00>혜택 적용중</color>" : "혜택 미적용";
    _getButton->isOff = !MonthProducts::CanClaimReward(Both);
}

void UI_MonthPanel::OnGetAdditionalReward() {
    if (UserReward->IsOnAdditionMonthReward()) Claim(Both);
    SetUI();
}
