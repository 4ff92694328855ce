#include "screens/ads/UI_AdsBuffItem.h"
#include "screens/ads/UI_AdsPopup.layout.h"

class UI_AdsPopup : public layout::UI_AdsPopup {
    void Shown() override { Follow(); }

    Routine Follow() {  // the clock and the kills
        for (;;) {
            for (auto& item : _buffItems) item->SetUI();
            co_await RealSeconds(0.25);
        }
    }
};
COMPONENT(UI_AdsPopup);
