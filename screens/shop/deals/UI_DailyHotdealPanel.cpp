#include "screens/shop/deals/UI_DailyHotdealPanel.h"

#include "core/ui/AlarmManager.h"
#include "core/ui/UI_Popup.h"
#include "core/util/TimeText.h"
#include "records/Amounts.h"
#include "screens/shop/IAPManager.h"
#include "screens/shop/Products.h"
#include "screens/shop/UI_ShopRewardItem.h"
#include "screens/shop/deals/DealPrize.layout.h"
#include "screens/shop/deals/Hotdeals.h"
#include "server/data/Item.h"

class DealPrize : public layout::DealPrize {};
COMPONENT(DealPrize);
COMPONENT(UI_DailyHotdealPanel);

void UI_DailyHotdealPanel::RefreshUI() {
    if (auto running = Hotdeals::GetRunning(); !running.empty() && !_presentation.IsRunning())
        SetHotdealItem(std::ranges::max(running));
}

// Goods and price are those of the product, which is what the store sells.
void UI_DailyHotdealPanel::SetHotdealItem(int hotdealID) {
    _hotdealID = hotdealID;
    auto deal = Chart::Hotdeal->GetItem(hotdealID);
    auto product = Chart::Shop->GetItem(deal->ShopID);
    _titletext->text = deal->HotDealTitleName;
    _subTitleText->text = deal->SubTitleText;
    _image->sprite = {product->UIIconName};
    purchaseButton->text = Products::GetPriceText(*product);
    _rewardItems.Fill(Products::GetGoods(*product), [](DealPrize& prize, auto& good) {
        prize.card->SetUI(good.first, good.second);
        prize.nameText->text = Chart::Item->GetItem(good.first)->ItemName;
    });
    _presentation.Stop();
    _presentation = Present();
}

Routine UI_DailyHotdealPanel::Present() {
    string detail = Chart::Hotdeal->GetItem(_hotdealID)->DetailString;
    CountDown();
    for (size_t end = 0; end <= detail.size(); ++end) {
        bool isInsideLetter = (detail[end] & 0xC0) == 0x80;
        if (isInsideLetter) continue;
        _detailText->text = detail.substr(0, end);
        co_await RealSeconds(0.05f);
        CountDown();
    }
    for (;; CountDown()) co_await RealSeconds(0.25f);
}

void UI_DailyHotdealPanel::CountDown() {
    auto deal = Chart::Hotdeal->GetItem(_hotdealID);
    double left = Hotdeals::GetRemainSeconds(*deal);
    purchaseButton->isOff = !Holds(Hotdeals::GetRunning(), _hotdealID);
    _remainTimeText->text =
        purchaseButton->isOff ? "판매 종료" : Define::Util::GetTimeToString(left, true) + " 후 판매 종료";
    _remainSlider->value = float(left / deal->ExpireSecond);
    prevButton->SetActive(GetNeighbour(-1) != 0);
    nextButton->SetActive(GetNeighbour(1) != 0);
}

int UI_DailyHotdealPanel::GetNeighbour(int by) const {
    int nearest = 0;
    for (int id : Hotdeals::GetRunning())
        if ((id - _hotdealID) * by > 0 && (!nearest || (nearest - id) * by > 0)) nearest = id;
    return nearest;
}

void UI_DailyHotdealPanel::Browse(int by) {
    if (int neighbour = GetNeighbour(by)) SetHotdealItem(neighbour);
}

Routine UI_DailyHotdealPanel::PurchaseItem() {
    if (Refuse(Holds(Hotdeals::GetRunning(), _hotdealID) ? "" : "판매가 끝난 상품입니다.")) co_return;
    string productID = Chart::Shop->GetItem(Chart::Hotdeal->GetItem(_hotdealID)->ShopID)->ProductID;
    co_await IAPManager::instance->Purchase(productID);
    object.GetAbove<UI_Popup>()->ClosePopupUI();
}
