#pragma once
#include "scene/hud/AutoSwitch.layout.h"

// The round switch of something that the lord can do by himself. Its owner keeps the state.
class AutoSwitch : public layout::AutoSwitch {
public:
    Event<bool> switched;  // to this state; not while its lock is shut

    void Show(bool isAuto);

private:
    void Clicked() override;

    bool _isAuto = false;
};
