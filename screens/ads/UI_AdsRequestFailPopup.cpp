#include "screens/ads/UI_AdsRequestFailPopup.h"

COMPONENT(UI_AdsRequestFailPopup);

Routine UI_AdsRequestFailPopup::OnFailPopup() {
    constexpr int steps = 50;  // of half a second
    AtEnd resume = [speed = std::exchange(Time::scale, 0.f)] { Time::scale = speed; };
    for (int step = 0; step < steps; ++step) {
        countdownText->text = Text("보상 수령까지 {0}초 남음{1}", (steps - step + 1) / 2, string(step % 3 + 1, '.'));
        progress->value = float(step) / steps;
        co_await RealSeconds(0.5);
    }
    countdownText->text = "0";
    Dismiss();
}
