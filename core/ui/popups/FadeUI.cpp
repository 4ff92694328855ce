#include "core/ui/popups/FadeUI.h"

COMPONENT(FadeUI);

constexpr float stepsPerSecond = 60;  // a longer frame takes several

Routine FadeUI::FadeStart(FadeType fadeType, float second) {
    SetActive(true);
    return Fade(fadeType == FadeType::ChangeToBlack, std::max(Truncate<int>(std::round(second * 20)), 1));
}

void FadeUI::SetFadeImmediately(FadeType fadeType) {
    SetActive(true);
    ++_latest;
    object.alpha = fadeType == FadeType::ChangeToBlack;
}

Routine FadeUI::Fade(bool toBlack, int steps) {
    for (int fade = ++_latest, step = 0; step < steps;) {
        int stepsInFrame = std::max(Truncate<int>(std::round(Time::realDelta * stepsPerSecond)), 1);
        step = std::min(step + stepsInFrame, steps);
        if (fade == _latest) object.alpha = float(toBlack ? step : steps - step) / float(steps);
        co_await RealSeconds(0.01);
    }
}
