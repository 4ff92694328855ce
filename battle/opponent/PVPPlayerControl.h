#pragma once
#include "battle/opponent/PVPPlayerControl.layout.h"
#include "battle/opponent/PVPPlayerStat.h"

// The player's mirror. He casts and rages whenever he can, and never recovers.
class PVPPlayerControl : public layout::PVPPlayerControl {
public:
    vector<Control*> Side();  // he, then his partners

    // Nothing in the game calls these yet.
    void StopHpRecovery() {}
    void ChangeWeapon() {}

private:
    void AddEvent() override;
};
