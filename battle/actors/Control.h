#pragma once
#include "battle/actors/Control.layout.h"
#include "tables/stages/Enemy.h"

class Stat;

ENUM(ControlType, Player, PlayerSoldier, Monster, PVPPlayer, PVPPlayerSoldier);

// Anybody who fights. Each frame he decides for himself: find a target, walk until it is within reach, strike.
class Control : public layout::Control {
public:
    using AttackType = Chart::Enemy::AttackType;

    ControlType controlType = ControlType::Monster;
    int controlID = 0;             // of his row in Enemy or Partner; the lord has 0
    bool isEnableControl = false;  // he takes part in the fight
    bool isBoss = false;
    Ref<Stat> stat;  // of whichever kind his layout brings
    Ref<Control> target;

    AttackType attackType = AttackType::SWORD;
    float attackRange = 1, attackWait = 0, moveSpeed = 1;

    Vec2 Position() const { return object.position; }  // of his feet
    Vec2 Center() const;
    Vec2 Head() const;
    float Facing() const;  // 1 to the right, -1 to the left
    float HalfWidth() const;
    float GapTo(const Control& other) const;  // along the road, from edge to edge: what a range is measured by
    bool IsRunning() const;
    bool IsEngaged() const { return _engaged && _engaged == target; }  // his target is within reach
    bool IsDead() const { return _isDead; }
    bool IsLive() const { return isEnableControl && IsActive(); }  // a target worth having
    bool IsOnLordsSide() const { return controlType <= ControlType::PlayerSoldier; }
    bool IsStun() const { return Time::now < _stunEnd; }

    void StartStun(float stunTime);  // not while he is stunned
    virtual void Flash();            // a blow has landed on him
    void LookAt(float x);
    void Halt();  // he stands until isEnableControl is set again

protected:
    virtual Control* FindTarget() = 0;
    virtual void Wire() {}  // once
    virtual void Step();    // each frame in which he takes part
    virtual bool IsBusy() const { return IsStun() || _isAttacking; }
    virtual void Approach() { WalkTo(target->Position().x); }
    virtual void Strike();  // the moment of the blow
    virtual void EndAttack() { _isAttacking = false; }
    virtual void Die();  // his health has reached 0

    void FitToModel();
    void Spawn();  // dressed, he stands up without a target
    void Play(string_view state);
    void Stand();
    void WalkTo(float x, float haste = 1);
    bool IsAttackDue() const { return Time::now >= _nextAttack; }
    void StartAttack();
    void RestartAttackWait(float share = 1) { _nextAttack = Time::now + attackWait * share; }

    bool _isAttacking = false;

private:
    void Created() final;
    void Update() final;

    Ref<Bar> hpImageBar;
    Ref<Control> _engaged;
    bool _isDead = false;
    double _stunEnd = 0, _nextAttack = 0, _nextFlash = 0;
};
