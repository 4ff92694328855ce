#include "screens/ads/UI_AdsBuffItem.h"
#include "screens/ads/UI_AdsPopup.layout.h"
#include "screens/quests/guide/Waiting.h"

class UI_AdsPopup : public layout::UI_AdsPopup {
public:
    void SetUI() override {
        for (auto& item : _buffItems) item->SetUI();
    }
    void RefreshUI() override { SetUI(); }

private:
    void Shown() override { CountDown(); }
    void Clear() override { Waiting::MarkSeen("UI_AdsPopup"); }

    Routine CountDown() {
        for (;; co_await RealSeconds(0.25))
            for (auto& item : _buffItems) item->ShowRemainTime();
    }
};
COMPONENT(UI_AdsPopup);
