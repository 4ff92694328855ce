#pragma once
#include "battle/actors/LordControl.layout.h"

// The lord of a side: he strikes, casts and rages, and his fall ends the fight.
class LordControl : public layout::LordControl {
public:
    Event<> OnStartStage;  // he stands anew, with full health
    Event<bool&> OnDying;  // whoever gives him health back says so
    Event<> OnDied;

    virtual void StartStage();
    bool CanCast() const { return IsLive() && !IsCasting(); }  // a cast cuts a blow short
    // False when no foe is within the range. Else he turns to the nearest, and `release` comes at the clip's height.
    bool Cast(float range, bool isGrand, Action<> release);
    void Flash() override;
    virtual void SetPowerUp(bool isOn);  // its look: aura, tint and slash

protected:
    void Wire() override;
    void Dress();

    Color _tint = White;  // while he is calm

private:
    Control* FindTarget() override;
    void Approach() override;
    void Strike() override;
    void Die() override;
    bool IsBusy() const override { return _isAttacking || IsCasting(); }
    bool IsCasting() const;
    Routine Redden();

    Action<> _release;
    Routine _reddening;
    bool _isPoweredUp = false;
};
