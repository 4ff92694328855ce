/*
 * Keeps the button on the deal that was opened last. It chooses anew at the start, when deal
 * progress is announced and after each delivered product, since that may have been the deal
 * itself. Tick then renews the clock and hides the button once no time is left.
 */
#include "screens/shop/deals/UI_HotdealPanel.h"

#include "core/Above.h"
#include "core/ui/UIManager.h"
#include "core/util/TimeText.h"
#include "screens/shop/Products.h"
#include "screens/shop/deals/Hotdeals.h"
#include "screens/shop/deals/UI_HotDealSystemPopup.h"

COMPONENT(UI_HotdealPanel);

void UI_HotdealPanel::Started() {
    Above::CheckHotdealProgress += {this, &UI_HotdealPanel::ShowLatestDeal};
    Products::HandleDelivered += {this, [this] { ShowLatestDeal(); }};
    ShowLatestDeal();
}

void UI_HotdealPanel::ShowLatestDeal() {
    auto running = Hotdeals::GetRunning();
    SetHodealItemNum(running.empty() ? 0 : running.back());
}

void UI_HotdealPanel::SetHodealItemNum(int num) {
    _nowHotdealNum = num;
    // Drawn at once, without waiting for the next second. This direct call also brings back a
    // button that was hidden.
    Tick();
}

void UI_HotdealPanel::Tick() {
    auto deal = Chart::Hotdeal->GetItem(_nowHotdealNum);
    // Number 0 stands for no deal: without a row the time left is 0, which hides the button.
    double left = deal ? Hotdeals::GetRemainSeconds(*deal) : 0;
    SetActive(left > 0);
    _caption->text = Define::Util::GetTimeToStringHour(left);
}

void UI_HotdealPanel::OpenHotDealPopup() {
    UI->ShowPopupNewUI<UI_HotDealSystemPopup>()->SetHotdealItem(_nowHotdealNum);
}
