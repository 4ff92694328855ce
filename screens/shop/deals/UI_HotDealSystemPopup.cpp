/*
 * Passes the chosen deal on to the panel inside the window, which does the showing and selling.
 */
#include "screens/shop/deals/UI_HotDealSystemPopup.h"

#include "screens/shop/deals/UI_DailyHotdealPanel.h"

COMPONENT(UI_HotDealSystemPopup);

void UI_HotDealSystemPopup::SetHotdealItem(int hotdealID) { _panel->SetHotdealItem(hotdealID); }
