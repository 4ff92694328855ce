/*
 * Lets a timer move the alpha of the white panel to its end value and then calls the caller's
 * action. FadeSet also hides the panel whenever the alpha is 0.
 */
#include "core/ui/popups/UI_WhiteFadePopup.h"

COMPONENT(UI_WhiteFadePopup);

void UI_WhiteFadePopup::FadeStart(float startAlpha, float endAlpha, float duration, Action<> OnComplete) {
    FadeSet(startAlpha);
    _timer.time = duration;
    // Each step goes on from the alpha that the last one left, so the fade is not an even one.
    auto step = [this, endAlpha] { FadeSet(Lerp(fadePanel->object.alpha, endAlpha, _timer.timer / _timer.time)); };
    auto end = [this, endAlpha, OnComplete] {
        // The steps need not land on the end value, so it is set before the caller goes on.
        FadeSet(endAlpha);
        OnComplete();
    };
    Scheduler::Timer::instance->TimerStart(_timer, {this, step}, {this, end});
}

void UI_WhiteFadePopup::FadeSet(float fadeValue) {
    fadePanel->object.alpha = fadeValue;
    CheckFadeActive();
}
