#include "battle/actors/LordControl.h"

#include "battle/actors/EnemyManager.h"
#include "battle/models/PlayerModel.h"
#include "battle/skills/PlayerSkillUseCheck.h"
#include "battle/skills/SkillSet.h"
#include "battle/stage/StageManager.h"
#include "battle/stats/Stat.h"
#include "core/res/SoundManager.h"
#include "engine/motion/particles.h"

COMPONENT(LordControl);

constexpr Vec2 fromSaddle{0.6f, 0.3f};  // a rider's slash must clear his horse

void LordControl::AddEvent() {
    move->moveSpeed = 3;
    playerModel = &AddModel<PlayerModel>();
    model->order = Model::sideOrder;
    model->On("skill", {this, &LordControl::OnSkillHandle});
    model->On("skillEnd", {this, &LordControl::OnSkillEndHandle});
    model->On("DeathEnd", {StageManager::instance, &StageManager::RestartNormalStage});
}

void LordControl::Attach(SkillSet& skills, PlayerSkillUseCheck& useCheck) {
    _useCheck = &useCheck;
    useCheck.OnUsedSkill += {this, &LordControl::HandleOnUseSkill};
    _skills = &skills;
    skills.Attach(*this);
}

void LordControl::ChagnePlayerModel() {
    playerModel->InitModel();
    FitToModel();
}

void LordControl::StartStage() {
    ChagnePlayerModel();
    move->Face(IsOnLordsSide() ? 1 : -1);
    attack->InitAttackWait();
    Spawn();  // with a full bar, or his health would flow in
    stat->Init();
    OnStartStage();
    _powerUpParticleSystem->Clear();  // a rage has ended with the last stage
    stat->SetFullHP();                // his passive skills may have added to it
    StartHpRecovery();
}

Control* LordControl::FindTarget() { return EnemyManager::instance->FindNearMonster(*this); }

void LordControl::Approach() {
    target = FindTarget();  // another may have come nearer
    if (target) Control::Approach();
}

void LordControl::OnAttackHandle() {
    if (!target || attack->attackType == AttackType::MAGIC) return;
    if (attack->attackType == AttackType::SWORD) {
        Particles& slash = playerModel->IsPowerUp() ? *rangeAttackParticle : *NormalAttackParticle;
        slash.object.scale.x = Facing();
        slash.object.position = model->IsRiding() ? Vec3(Facing() * fromSaddle.x, fromSaddle.y) : Vec3();
        slash.Play();
        SoundManager::instance->PlaySound("SwordSound");
    }
    Control::OnAttackHandle();
}

PlayerSkill& LordControl::SkillIn(int skillIndex) const { return _skills->playerSkills.at(skillIndex); }

Control* LordControl::FindSkillTarget(float minLen, float maxLen) const {
    return EnemyManager::instance->FindNearMonster(*this, minLen, maxLen);
}

bool LordControl::CheckAvailableUseSkill(int skillIndex) {
    PlayerSkill& skill = SkillIn(skillIndex);
    Control* foe = skill.CheckAvailableUseSkill() ? FindSkillTarget(0, skill.skillChartItem()->SkillRange) : nullptr;
    if (foe) target = foe;
    return foe;
}

bool LordControl::UseSkill(int skillIndex) {
    if (!IsLive() || attack->isUseSkill || !CheckAvailableUseSkill(skillIndex)) return false;
    move->LookAtTarget(*target);
    return attack->Attack_Skill(skillIndex);
}

void LordControl::HandleOnUseSkill(int skillIndex, bool) {
    if (UseSkill(skillIndex)) _useCheck->UsedSkill(skillIndex);
}

void LordControl::OnSkillHandle() {
    if (attack->NowSkillIndex >= 0) SkillIn(attack->NowSkillIndex).SpawnSkillElement();
}

void LordControl::SetPowerUp(bool isOn) {
    playerModel->SetPowerUp(isOn);
    isOn ? _powerUpParticleSystem->Play() : _powerUpParticleSystem->Stop();
}

void LordControl::Die() {
    bool isRevived = false;
    OnDying(isRevived);
    if (isRevived) return;
    Control::Die();
    StageManager::instance->StopFight();
    OnDied();
}
