#pragma once
#include "battle/actors/PlayerControl.layout.h"

// The lord on the field: StageManager::instance->PlayerControl.
class PlayerControl : public layout::PlayerControl {
public:
    Event<> OnStartStage;  // he stands anew, with full health
    Event<bool&> OnDying;  // whoever gives him health back says so
    Event<> OnDied;

    void StartStage();
    bool CanCast() const { return IsLive() && !IsCasting(); }  // a cast cuts a blow short
    // False when no foe is within the range. Else he turns to the nearest, and `release` comes at the clip's height.
    bool Cast(float range, bool isGrand, Action<> release);
    void SetPowerUp(bool isOn);  // its look: aura, tint, slash and camera

private:
    void Wire() override;
    Control* FindTarget() override;
    void Step() override;
    void Approach() override;
    void Strike() override;
    void Die() override;
    bool IsBusy() const override { return _isAttacking || IsCasting(); }
    bool IsCasting() const;
    void Dress();
    void SetInteligentFX();
    void ShowFoe();
    void ShowFoeHp();
    Routine RecoverHp();

    Action<> _release;
    Ref<Control> _shownFoe;
    Routine _recovery;
    bool _isPoweredUp = false;
};
