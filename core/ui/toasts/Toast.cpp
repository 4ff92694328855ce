#include "core/ui/toasts/Toast.h"

#include "core/defs/Display.h"
#include "core/ui/UIManager.h"

COMPONENT(Toast);

void Toast::SetLook(AnnounceType announceType) {
    constexpr Color colors[] = {White, Define::Rgb(255, 235, 4), Red};
    alarmText->color = colors[int(announceType)];
    object.box.frame = {"Alarm" + ToText(announceType)};
}

Routine Toast::Show(string_view text, Timing timing) {
    _playing.Stop();
    Tween::Stop(object);
    alarmText->text = text;
    canvas->order = UI->GetSortOrder() + 2;
    SetActive(true);
    return _playing = Play(timing);
}

Routine Toast::Play(Timing timing) {
    object.position = {};
    if (timing.rise > 0) Tween::Move(object, {0, timing.rise}, timing.riseTime, {.realTime = true});
    if (timing.fadeIn > 0) co_await Tween::Fade(object, 1, timing.fadeIn, {.ease = Ease::OutQuint, .realTime = true});
    else object.alpha = 1;
    co_await Tween::Fade(object, 0, timing.fadeOut, {.ease = Ease::InQuint, .delay = timing.hold, .realTime = true});
    SetActive(false);
}
