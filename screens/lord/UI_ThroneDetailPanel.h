#pragma once
#include "screens/lord/UI_ThroneDetailPanel.layout.h"

// Who the lord is, and his final numbers. A touch on the combat power unfolds their sheet over his picture.
class UI_ThroneDetailPanel : public layout::UI_ThroneDetailPanel {
public:
    void ToggleSheet();

private:
    void Enabled() override;
    void Update() override;
    void Refresh();

    bool _isStale = true, _isUnfolded = false;
};
