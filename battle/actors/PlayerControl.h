#pragma once
#include "battle/actors/PlayerControl.layout.h"

// The player's lord on the field: StageManager::instance->PlayerControl.
class PlayerControl : public layout::PlayerControl {
public:
    void StartStage() override;
    void SetPowerUp(bool isOn) override;  // the camera joins in

private:
    void Wire() override;
    void Step() override;
    void SetInteligentFX();
    void ShowFoe();
    void ShowFoeHp();
    void Fall();
    Routine RecoverHp();

    Ref<Control> _shownFoe;
    Routine _recovery;
};
