#include "battle/actors/Attack.h"

#include "battle/actors/LordControl.h"
#include "battle/models/Model.h"
#include "battle/skills/PlayerSkill.h"
#include "battle/stats/Stat.h"

COMPONENT(Attack);
COMPONENT(PartnerAttack);

void Attack::InitAttackWait() { attackWaitBuffer.time = attackWaitBuffer.timer = attackWait; }

void Attack::StartAttackWait(bool isReset, Action<> OnComplete) {
    Scheduler::Timer::instance->TimerStart(attackWaitBuffer, {}, std::move(OnComplete), isReset);
}

void Attack::StopAttackWait(bool isReset) { Scheduler::Timer::instance->TimerStop(attackWaitBuffer, isReset); }

float Attack::GetAttackSpeed() const {
    constexpr float slowest = 0.1f;  // a swing must end, whatever slows it
    return std::max(control->stat->GetAttackSpeed(), slowest);
}

void Attack::Swing(string_view clip) {
    currentAttack = nullptr;
    control->model->SetSpeed("AttackSpeed", GetAttackSpeed());
    control->PlayAnimation(clip);
    AttackStart();
}

void Attack::StartAttack(Action<> OnComplete) {
    Swing(attackType == AttackType::SWORD ? "Attack" : attackType == AttackType::BOW ? "Bow" : "Magic");
    StartAttackWait(true, std::move(OnComplete));
}

void Attack::StopAttack() {
    currentAttack = nullptr;
    AttackEnd();
    if (!attackWaitBuffer.isRunningTimer) StartAttackWait(false);
}

void Attack::SetSkill(std::span<const int> skillList) {
    skills.clear();
    for (int skillID : skillList) skills.emplace_back().SetSkillID(skillID);
}

bool Attack::IsAvailiableAttack_Skill() {
    if (!isUseSkill) CompleteAttackWait();
    return !isUseSkill;
}

bool Attack::Attack_Skill(int skillIndex) {
    if (!IsAvailiableAttack_Skill()) return false;
    if (auto* lord = object.Get<LordControl>()) {
        PlayerSkill& skill = lord->SkillIn(skillIndex);
        control->PlayAnimation(skill.skillChartItem()->OnAnimation ? "skill" : "skillIdle");
        skill.StartCoolTime();
        NowSkillIndex = skillIndex;
    }
    return isUseSkill = true;
}

void Attack::PlaySkillAnimation() { control->model->Play("Skill"); }

void Attack::Interrupt() {
    isAttacting = isUseSkill = false;
    NowSkillIndex = -1;
}
