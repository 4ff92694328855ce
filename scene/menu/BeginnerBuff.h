#pragma once
#include "scene/menu/BeginnerBuff.layout.h"

// The button of the beginner's buff, there while it lasts.
class UI_SpeedUpPanel : public layout::UI_SpeedUpPanel {
public:
    void OpenHotTimePopup();

    // Nothing in the game calls these yet.
    void SetUI() {}

private:
    void Started() override;
    void ReadRemainTime();
};
