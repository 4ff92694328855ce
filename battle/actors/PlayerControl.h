#pragma once
#include "battle/actors/FoeBar.h"
#include "battle/actors/PlayerControl.layout.h"

// The player's lord on the field: StageManager::instance->PlayerControl.
class PlayerControl : public layout::PlayerControl {
public:
    void StartStage() override;
    void SetPowerUp(bool isOn) override;  // the camera joins in

private:
    void AddEvent() override;
    void Step() override;
    void StartHpRecovery() override;
    void SetInteligentFX();
    void Fall();
    Routine HpRecovery();

    FoeBar _foeBar;
    Routine _recovery;
};
