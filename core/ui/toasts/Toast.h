#pragma once
#include "core/ui/toasts/Toast.layout.h"
#include "core/util/RectTransformExtensions.h"

ENUM(AnnounceType, Normal, Reward, Warning);

// A line of text on a band, above the popups that are open. Its times are real: a faster game is not read faster.
class Toast : public layout::Toast {
public:
    struct Timing {
        float rise = 0, riseTime = 0;
        float fadeIn = 0, hold = 0, fadeOut = 0;  // without a fade-in it is there at once
    };

    Event<> OnShown;

    void SetLook(AnnounceType announceType);  // band and colour
    // Takes the place of what it is showing, and ends when it has faded and hidden itself.
    Routine ShowAlarm(string_view text, Timing timing);
    void StopTweens();

    // Nothing in the game calls these yet.
    void MinusSortOrder();  // down to the top popup's
    void MoveUp(float moveUpValue, float heightValue);
    void SetHeight(float heightValue) { RectTransformExtensions::SetHeight(alarmText->object, heightValue); }
    void SetSizeZero() { object.scale = {}; }
    void Respawned();  // at rest and fully there

private:
    Routine Play(Timing timing);
    Routine _playing;
};
