/*
 * Shows one running deal at a time, with arrows to its neighbours by number. Each change of deal
 * goes through SetHotdealItem, which fills the texts and prizes and then starts two routines: one
 * types out the description, the other counts down and switches the purchase button off at the
 * end. Disabled forgets the deal, so the next opening starts again from the highest number.
 */
#include "screens/shop/deals/UI_DailyHotdealPanel.h"

#include "core/ui/AlarmManager.h"
#include "core/ui/UI_Popup.h"
#include "core/util/NumberToString.h"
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
    auto running = Hotdeals::GetRunning();
    // With no deal running the panel is left as it is.
    if (!running.empty()) SetHotdealItem(Holds(running, _hotdealID) ? _hotdealID : std::ranges::max(running));
}

void UI_DailyHotdealPanel::SetHotdealItem(int hotdealID) {
    auto deal = Chart::Hotdeal->GetItem(hotdealID);
    if (!deal) return;
    _hotdealID = hotdealID;
    _titletext->text = deal->HotDealTitleName;
    _subTitleText->text = deal->SubTitleText;
    purchaseButton->text = "￦" + Extension::FormatCurrencyNumber(double(deal->Cost));
    _rewardItems.FillSome(int(deal->Components.size()), [&](DealPrize& prize, int i) {
        prize.card->SetUI(deal->Components[i], deal->ComponentsCount[i]);
        prize.nameText->text = Chart::Item->GetItem(deal->Components[i])->ItemName;
    });
    SetArrowButtonUI();
    // The routines of the deal shown before would go on writing to the same texts, so they are
    // stopped before the new ones start.
    StopRoutines();
    Type(deal->DetailString);
    CountDown();
}

Routine UI_DailyHotdealPanel::Type(string detail) {
    for (size_t end = 0; end <= detail.size(); ++end) {
        // In UTF-8 the later bytes of a letter have 10 as their top bits. A cut before such a byte
        // would split the letter, so a Korean letter of three bytes appears in one step. At end ==
        // size() the string yields its closing zero, which passes the test, so the whole text is
        // shown last.
        bool isInsideLetter = (detail[end] & 0xC0) == 0x80;
        if (isInsideLetter) continue;
        _detailText->text = detail.substr(0, end);
        co_await Seconds(0.05f);
    }
}

Routine UI_DailyHotdealPanel::CountDown() {
    Hotdeals::Deal deal = *Chart::Hotdeal->GetItem(_hotdealID);
    purchaseButton->isOff = false;
    for (double left; (left = Hotdeals::GetRemainSeconds(deal)) > 0; co_await RealSeconds(0.25f)) {
        _remainTimeText->text = Define::Util::GetTimeToString(left, true) + " 후 판매 종료";
        // With 900 seconds left of 3600 the slider stands at 0.25.
        _remainSlider->value = float(left / deal.ExpireSecond);
    }
    _remainTimeText->text = "판매 종료";
    _remainSlider->value = 0;
    purchaseButton->isOff = true;
}

void UI_DailyHotdealPanel::SetArrowButtonUI() {
    prevButton->SetActive(hasArrows && GetNeighbour(-1) != 0);
    nextButton->SetActive(hasArrows && GetNeighbour(1) != 0);
}

// Multiplying by the direction lets one test serve both ways. Among 3, 5 and 9, with 9 shown and
// by = -1, first 3 is taken and then 5 replaces it as the nearer. The order of the running deals
// does not matter.
int UI_DailyHotdealPanel::GetNeighbour(int by) const {
    int nearest = 0;
    for (int id : Hotdeals::GetRunning())
        if ((id - _hotdealID) * by > 0 && (!nearest || (nearest - id) * by > 0)) nearest = id;
    return nearest;
}

Routine UI_DailyHotdealPanel::PurchaseItem() {
    // Checked at the touch as well, because the deal may have ended since it was drawn.
    if (Refuse(Holds(Hotdeals::GetRunning(), _hotdealID) ? "" : "판매가 끝난 상품입니다.")) co_return;
    auto product = Chart::Shop->GetItem(Chart::Hotdeal->GetItem(_hotdealID)->ShopID);
    if (!product) co_return;
    co_await IAPManager::instance->Purchase(product->ProductID);
    object.GetAbove<UI_Popup>()->ClosePopupUI();
}
