/*
 * Moves the alpha of the black between 0 and 1 in steps counted by real time. Each fade takes a
 * number from _latest, and only the holder of the newest one writes the alpha. Older fades still
 * run to their end, so whoever awaits them can go on.
 */
#include "core/ui/popups/FadeUI.h"

#include "core/ui/UIManager.h"

COMPONENT(FadeUI);

constexpr float stepsPerSecond = 60;  // a longer frame takes several
constexpr int aboveWindows = 1000;

Routine FadeUI::FadeStart(FadeType fadeType, float second) {
    canvas->order = aboveWindows;
    SetActive(true);
    // Even a fade of 0 seconds gets one step, without which the alpha would not reach its end.
    return Fade(fadeType == FadeType::ChangeToBlack, std::max(Truncate<int>(std::round(second * 20)), 1));
}

Routine FadeUI::FadeStage(FadeType fadeType) {
    Routine fade = FadeStart(fadeType);
    // Has to follow FadeStart, which puts the canvas above the windows.
    canvas->order = UIManager::belowPopups;
    return fade;
}

void FadeUI::SetFadeImmediately(FadeType fadeType) {
    canvas->order = aboveWindows;
    SetActive(true);
    // Keeps a fade that is still running from writing over the alpha set here.
    ++_latest;
    object.alpha = fadeType == FadeType::ChangeToBlack;
}

Routine FadeUI::Fade(bool toBlack, int steps) {
    for (int fade = ++_latest, step = 0; step < steps;) {
        // A frame of 0.05 seconds takes 0.05 * 60 = 3 steps; a very short one still takes one.
        int stepsInFrame = std::max(Truncate<int>(std::round(Time::realDelta * stepsPerSecond)), 1);
        step = std::min(step + stepsInFrame, steps);
        if (fade == _latest) object.alpha = float(toBlack ? step : steps - step) / float(steps);
        co_await RealSeconds(0.01);
    }
}
