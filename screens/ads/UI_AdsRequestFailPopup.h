#pragma once
#include "core/ui/UI_Popup.h"
#include "screens/ads/UI_AdsRequestFailPopup.layout.h"

// Takes the place of an ad that does not come. The game stands still meanwhile.
class UI_AdsRequestFailPopup : public layout::UI_AdsRequestFailPopup {
public:
    Routine OnFailPopup();  // who waits for it goes on only if it was not closed early
};
