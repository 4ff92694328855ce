#pragma once
#include "battle/actors/LordControl.layout.h"

class PlayerModel;
class PlayerSkill;
class PlayerSkillUseCheck;
class SkillSet;

// The lord of a side: he strikes, casts and rages, and his fall ends the fight.
class LordControl : public layout::LordControl {
public:
    Event<> OnStartStage;  // he stands anew, with full health
    Event<bool&> OnDying;  // whoever gives him health back says so
    Event<> OnDied;
    Ref<PlayerModel> playerModel;

    virtual void StartStage();
    virtual void SetPowerUp(bool isOn);  // its look: aura, tint and slash
    void ChagnePlayerModel();

    PlayerSkill& SkillIn(int skillIndex) const;
    bool UseSkill(int skillIndex);                // whether he has begun to cast it
    bool CheckAvailableUseSkill(int skillIndex);  // a yes makes the foe that it needs his target
    Control* FindSkillTarget(float minLen, float maxLen) const;

protected:
    virtual void StartHpRecovery() {}  // the opponent has none
    void AddEvent() override;
    void Attach(SkillSet& skills, PlayerSkillUseCheck& useCheck);

private:
    Control* FindTarget() override;
    bool IsBusy() const override { return attack->isAttacting || attack->isUseSkill; }  // a stun does not hold him
    bool IsAttackDue() const override { return true; }
    void Approach() override;
    void OnAttackHandle() override;
    void HandleOnUseSkill(int skillIndex, bool isAuto);
    void OnSkillHandle();
    void OnSkillEndHandle() { attack->Interrupt(); }
    void Die() override;

    Ref<SkillSet> _skills;
    Ref<PlayerSkillUseCheck> _useCheck;
};
