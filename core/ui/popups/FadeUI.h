#pragma once
#include "core/ui/popups/FadeUI.layout.h"

// The black behind which scenes and stages change: UI->FadeUI(). Touches go through it.
class FadeUI : public layout::FadeUI {
public:
    ENUM(FadeType, ChangeToTransparent, ChangeToBlack);

    // In twenty steps for each of its seconds. A later fade takes the screen over; both end in their own time.
    Routine FadeStart(FadeType fadeType, float second = 1);
    Routine FadeStage(FadeType fadeType);  // below the open windows

    // Nothing in the game calls these yet.
    void SetFadeImmediately(FadeType fadeType);

private:
    Routine Fade(bool toBlack, int steps);
    int _latest = 0;
};
