/*
 * Plays a line of text as a routine. ShowAlarm stops what ran before, puts the toast above the
 * open popups and starts Play, which raises it, fades it in, holds it, fades it out and hides it.
 * The routine is kept in _playing for the next call to stop, and returned for a caller to await.
 */
#include "core/ui/toasts/Toast.h"

#include "core/defs/Display.h"
#include "core/ui/UIManager.h"

COMPONENT(Toast);

void Toast::SetLook(AnnounceType announceType) {
    // In the order of AnnounceType, whose names also complete the frame's, as in "AlarmReward".
    constexpr Color colors[] = {White, Define::Rgb(255, 235, 4), Red};
    alarmText->color = colors[int(announceType)];
    object.box.frame = {"Alarm" + ToText(announceType)};
}

void Toast::StopTweens() {
    _playing.Stop();
    // Play does not await the rise, so stopping the routine is not enough.
    Tween::Stop(object);
}

void Toast::Respawned() {
    StopTweens();
    object.position = {};
    object.alpha = 1;
}

void Toast::MinusSortOrder() { canvas->order = UI->GetSortOrder(); }

void Toast::MoveUp(float moveUpValue, float heightValue) {
    SetHeight(heightValue);
    object.position = {};
    Tween::Move(object, {0, moveUpValue}, 0.3f, {.realTime = true});
}

Routine Toast::ShowAlarm(string_view text, Timing timing) {
    StopTweens();
    // SetSizeZero may have left it without any size.
    object.scale = {1, 1, 1};
    alarmText->text = text;
    canvas->order = UI->GetSortOrder() + 2;
    SetActive(true);
    OnShown();
    return _playing = Play(timing);
}

Routine Toast::Play(Timing timing) {
    object.position = {};
    if (timing.rise > 0) Tween::Move(object, {0, timing.rise}, timing.riseTime, {.realTime = true});
    if (timing.fadeIn > 0) co_await Tween::Fade(object, 1, timing.fadeIn, {.ease = Ease::OutQuint, .realTime = true});
    else object.alpha = 1;
    // The hold is the delay of the fade-out: 15.75 and 1 keep the toast for 16.75 seconds once it
    // is there.
    co_await Tween::Fade(object, 0, timing.fadeOut, {.ease = Ease::InQuint, .delay = timing.hold, .realTime = true});
    SetActive(false);
}
