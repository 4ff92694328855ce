#pragma once
#include "screens/shop/deals/CountdownShortcut.layout.h"

// A button of the battle screen whose caption is a clock.
class CountdownShortcut : public layout::CountdownShortcut {
private:
    virtual void Tick() {}  // once a second
    void Update() final;

    int64_t _second = 0;
};
