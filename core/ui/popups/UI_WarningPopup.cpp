/*
 * Counts down in the text of the warning and confirms when the time is up. Every way of closing
 * ends in Disabled, which completes Confirmed unless the game itself is closing.
 */
#include "core/ui/popups/UI_WarningPopup.h"

COMPONENT(UI_WarningPopup);

void UI_WarningPopup::SetTimer(bool isAutoConfirm, float timerTime) {
    // Also when no new countdown follows: false calls off the one that runs.
    _countDown.Stop();
    if (isAutoConfirm) _countDown = CountDown(Time::now + timerTime);
}

Routine UI_WarningPopup::CountDown(double end) {
    // No second matches -1, so the first pass writes the text; later ones do so only when the
    // whole second changes.
    int shown = -1;
    do {
        int left = Truncate<int>(end - Time::now);
        if (std::exchange(shown, left) != left)
            contentText->text = Text("{0}\n<#7B5A3C>({1}초 후 자동 확인)</color>", contentString, left);
        co_await NextFixedStep();
    } while (Time::now < end);
    OnConfirm();
}

void UI_WarningPopup::Disabled() {
    if (!Game::IsClosing()) std::exchange(Confirmed, {}).Set();
}
