#pragma once
#include "scene/menu/UI_Scene.layout.h"

// The buttons around the fight.
class UI_Scene : public layout::UI_Scene {
public:
    void ToggleSubMenu();

    // Nothing in the game calls these yet.
    Object& GetSpeedUpPanel() const;  // the beginner's button

private:
    void Started() override;
    void Enabled() override { SwitchDots(); }
    Routine SwitchDots();
};
