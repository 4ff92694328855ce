#pragma once
#include "core/ui/popups/UI_WhiteFadePopup.layout.h"
#include "core/util/Timer.h"

// A white flash over the whole screen. Whoever opens it closes it.
class UI_WhiteFadePopup : public layout::UI_WhiteFadePopup {
public:
    static constexpr float FADE_IN = 0, FADE_OUT = 1;

    void FadeOut(float duration, Action<> OnComplete = {}) { FadeStart(FADE_IN, FADE_OUT, duration, OnComplete); }
    void FadeStart(float startAlpha, float endAlpha, float duration, Action<> OnComplete = {});
    void FadeSet(float fadeValue);
    void SetFadeActive(bool isActive) { fadePanel->SetActive(isActive); }
    void CheckFadeActive() { SetFadeActive(fadePanel->object.alpha > 0); }
    void ClosePopupUI() override { Dismiss(); }  // also under a warning that came meanwhile
    void OnBackKey() override {}                 // what waits for the flash must still happen

    // Nothing in the game calls these yet.
    void FadeIn(float duration, Action<> OnComplete = {}) { FadeStart(FADE_OUT, FADE_IN, duration, OnComplete); }

private:
    Scheduler::TimerBuffer _timer{0};
};
