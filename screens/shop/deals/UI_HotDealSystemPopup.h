#pragma once
#include "screens/shop/deals/UI_HotDealSystemPopup.layout.h"

// The window of the battle screen's deal button.
class UI_HotDealSystemPopup : public layout::UI_HotDealSystemPopup {
public:
    void SetHotdealItem(int hotdealID);
};
