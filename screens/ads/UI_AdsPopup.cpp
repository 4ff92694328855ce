#include "screens/ads/UI_AdsBuffItem.h"
#include "screens/ads/UI_AdsPopup.layout.h"

class UI_AdsPopup : public layout::UI_AdsPopup {
public:
    void SetUI() override {
        for (auto& item : _buffItems) item->SetUI();
    }

private:
    void Shown() override { Follow(); }

    Routine Follow() {  // the clock, the kills and a new day
        for (;; co_await RealSeconds(0.25)) SetUI();
    }
};
COMPONENT(UI_AdsPopup);
