#pragma once
#include "core/ui/popups/UI_WarningPopup.layout.h"

// A warning, which may confirm itself when its time is up. What follows it cannot be dodged: however it goes away,
// it counts as confirmed.
class UI_WarningPopup : public layout::UI_WarningPopup {
public:
    Routine Confirmed;

    void SetContentText(string_view text) { contentText->text = contentString = text; }
    void SetTimer(bool isAutoConfirm, float timerTime);
    void OnConfirm() { Dismiss(); }

private:
    bool AwaitsAnswer() const override { return true; }
    void Disabled() override;
    Routine CountDown(double end);

    string contentString;
    Routine _countDown;
};
