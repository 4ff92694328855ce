#pragma once
// Those who may fight beside the lord besides his officers. No stage brings them.
#include "battle/actors/FoeBar.h"
#include "battle/actors/Move.h"
#include "battle/dormant/Companions.layout.h"

// The lord's twin. He picks his foes as the lord does, and harms them with a bow alone.
class IllusionControl : public layout::IllusionControl {
public:
    void StartStage();
    Control* FindSkillTarget(float minLen, float maxLen) const;

private:
    void AddEvent() override;
    Control* FindTarget() override;
    bool IsBusy() const override { return attack->isAttacting; }
    bool IsAttackDue() const override { return true; }
    void Approach() override;
    void OnAttackHandle() override;

    FoeBar _foeBar;
};

// Nothing hastens or slows it.
class PlayerGeneralMove : public Move {
public:
    void MoveTarget(const Control& target) override { Face(Step(target, moveSpeed)); }
};

// He shoots at the nearest monster, also while he is stunned.
class PlayerArcherControl : public layout::PlayerArcherControl {
private:
    void AddEvent() override;
    Control* FindTarget() override;
    bool IsBusy() const override { return attack->isAttacting; }
    void OnAttackHandle() override;
};

// He drifts towards the monster farthest to the right, and never strikes.
class PlayerSoldier : public layout::PlayerSoldier {
public:
    enum class SoldierState { MOVE, ATTACK };

    float waitTime = 0;
    Ref<Control> _targetControl, _playerControl;
    SoldierState _nowState = SoldierState::MOVE;

    void Init(Control& pc);
    void SetTargetControl(Control* control) { _targetControl = control; }
    void SetPlayer(Control* control) { _playerControl = control; }

private:
    void Update() override;
};
