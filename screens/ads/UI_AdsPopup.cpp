#include "screens/ads/UI_AdsBuffItem.h"
#include "screens/ads/UI_AdsPopup.layout.h"

class UI_AdsPopup : public layout::UI_AdsPopup {
public:
    void SetUI() override {
        for (auto& item : _buffItems) item->SetUI();
    }
    void RefreshUI() override { SetUI(); }

private:
    void Init() override { SetUI(); }
    void Shown() override { CountDown(); }

    Routine CountDown() {
        for (;; co_await RealSeconds(0.25))
            for (auto& item : _buffItems) item->ShowRemainTime();
    }
};
COMPONENT(UI_AdsPopup);
