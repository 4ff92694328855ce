#pragma once
#include "scene/dormant/UI_DefeatedPopup.layout.h"

// Hears the end of the window's animation.
class UI_DefeatedAnimation : public Component {
public:
    Action<> OnEndAnimation;
    void EndAnimation() { OnEndAnimation(); }

private:
    void Started() override;
};

// A notice of defeat. Its opener says what the buttons do; left alone, it leads back to farming.
class UI_DefeatedPopup : public layout::UI_DefeatedPopup {
public:
    Action<> OnAgainAction, OnReturnAction;

    void SetContentText(string_view text) { contentText->text = text; }
    void SetBackButtonText(string_view text) { cancleButton->text = text; }
    void SetConfirmButtonText(string_view text) { playAgainButton->text = text; }
    Routine FadeIn(float duration) { return Fade(1, 0, duration); }  // of what lies behind it
    Routine FadeOut(float duration) { return Fade(0, 1, duration); }
    void OnAgain();
    void OnReturn();

private:
    void Shown() override;
    Routine StartCheckTimer();
    Routine Fade(float from, float to, float duration);
};
