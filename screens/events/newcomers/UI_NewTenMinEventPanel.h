#pragma once
#include "screens/events/newcomers/UI_NewTenMinEventPanel.layout.h"

// The battle screen's button. It counts the time played, and hides when the gift is taken.
class UI_NewTenMinEventPanel : public layout::UI_NewTenMinEventPanel {
    void Started() override;
    void FixedStep() override;
    void Clicked() override;
    void CountOnHidden();
    void ShowTime();

    std::optional<int> _shown;
    float _uncounted = 0;
};
