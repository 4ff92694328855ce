/*
 * Runs the defeat notice. The animation's end event passes through UI_DefeatedAnimation to
 * StartCheckTimer, which leads to the normal stage unless a button closes the window before.
 */
#include "scene/dormant/UI_DefeatedPopup.h"

#include "battle/stage/StageManager.h"
#include "engine/motion/animator.h"

COMPONENT(UI_DefeatedAnimation);
COMPONENT(UI_DefeatedPopup);

void UI_DefeatedAnimation::Started() {
    object.Get<Animator>()->On("EndAnimation", {this, [this] { EndAnimation(); }});
}

void UI_DefeatedPopup::Shown() {
    timerText->text.clear();
    animScript->OnEndAnimation = {this, [this] { StartCheckTimer(); }};
}

// It ends when the window closes.
Routine UI_DefeatedPopup::StartCheckTimer() {
    // Counts 4, 3, 2, 1, 0 with a second each, so the player has five seconds.
    for (int left = 4; left >= 0; --left) {
        timerText->text = Text("남은 시간 : {0}초", left);
        co_await Seconds(1);
    }
    timerText->text = "0초";
    StageManager::instance->WaitChangeStage(StageType::Normal);
    Dismiss();
}

void UI_DefeatedPopup::OnAgain() {
    OnAgainAction();
    Dismiss();
}

void UI_DefeatedPopup::OnReturn() {
    OnReturnAction();
    Dismiss();
}

Routine UI_DefeatedPopup::Fade(float from, float to, float duration) {
    // Set at once, so the tween starts from this value.
    object.alpha = from;
    return Tween::Fade(object, to, duration);
}
