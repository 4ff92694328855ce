#pragma once
#include <span>

#include "battle/skills/Skill.h"
#include "core/util/Timer.h"
#include "tables/stages/Enemy.h"

class Control;

// Times a fighter's blows and casts. It decides nothing: he asks it in his step.
class Attack : public Component {
public:
    using AttackType = Chart::Enemy::AttackType;

    Ref<Control> control;
    AttackType attackType = AttackType::SWORD;
    float attackWait = 1, attackRange = 1;
    bool isEnableAttack = true;
    bool isAttacting = false, isUseSkill = false;  // its clip is under way
    int NowSkillIndex = -1;
    vector<Skill> skills;
    Action<> currentAttack;  // how the present blow goes on; the next one forgets it

    void InitAttackWait();  // he is ready at once
    void SetAttackWaitTime(float time) { attackWaitBuffer.time = attackWait = time; }
    void CompleteAttackWait() { attackWaitBuffer.timer = attackWaitBuffer.time; }
    void StartAttackWait(bool isReset = true, Action<> OnComplete = {});
    bool IsAvaliableAttack() const { return isEnableAttack && attackWaitBuffer.timer >= attackWaitBuffer.time; }

    virtual void StartAttack(Action<> OnComplete = {});  // the wait counts from here
    void AttackStart() { isAttacting = true; }
    float GetAttackSpeed() const;

    bool Attack_Skill(int skillIndex);  // false while he casts another; it cuts a blow short
    bool IsAvailiableAttack_Skill();    // a yes ends the wait
    void Interrupt();                   // another clip has begun, so the end of blow or cast will never be told

    // Nothing in the game calls these yet.
    void StopAttackWait(bool isReset);
    void ContinueAttack() const { currentAttack(); }
    void StopAttack();
    void AttackEnd() {}
    float GetAttackAccuracyRatio() const { return 0; }
    void SetSkill(std::span<const int> skillList);
    void PlaySkillAnimation();

protected:
    void Swing(string_view clip);

private:
    void Enabled() override { InitAttackWait(); }

    Scheduler::TimerBuffer attackWaitBuffer{0};
};

// An officer's wait counts from the end of his blow.
class PartnerAttack : public Attack {
public:
    void StartAttack(Action<> = {}) override { Swing("Attack"); }
};
