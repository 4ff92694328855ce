#include "battle/dormant/Companions.h"

#include "battle/actors/EnemyManager.h"
#include "battle/actors/ProjectileManager.h"
#include "battle/models/PartnerModel.h"
#include "battle/models/PlayerModel.h"
#include "battle/stats/Stat.h"

COMPONENT(IllusionControl);
COMPONENT(PlayerGeneralMove);
COMPONENT(PlayerArcherControl);
COMPONENT(PlayerSoldier);

constexpr float marchSpeed = 3;
constexpr int archersRow = 1004;  // both hit as this plain officer does

void IllusionControl::AddEvent() {
    controlType = ControlType::PlayerSoldier;
    controlID = archersRow;
    attack->attackType = AttackType::BOW;
    move->moveSpeed = marchSpeed;
    AddModel<PlayerModel>();
}

void IllusionControl::StartStage() {
    modelParent->Get<PlayerModel>()->InitModel();
    attack->InitAttackWait();
    move->InitRotation();
    stat->Init();
    Spawn();
    isEnableControl = true;
}

Control* IllusionControl::FindSkillTarget(float minLen, float maxLen) const {
    return EnemyManager::instance->FindNearMonster(*this, minLen, maxLen);
}

Control* IllusionControl::FindTarget() {
    Control* foe = EnemyManager::instance->FindNearMonster(*this);
    _foeBar.Follow(foe);
    return foe;
}

void IllusionControl::Approach() {
    target = FindTarget();
    if (target) Control::Approach();
}

void IllusionControl::OnAttackHandle() {
    if (attack->attackType == AttackType::BOW) Control::OnAttackHandle();
}

void PlayerArcherControl::AddEvent() {
    controlType = ControlType::PlayerSoldier;
    controlID = archersRow;
    attack->attackType = AttackType::BOW;
    move->moveSpeed = marchSpeed;
    move->InitRotation();
    AddModel<PartnerModel>().InitModel(archersRow);
    stat->Init();
    Spawn();
    isEnableControl = true;
}

Control* PlayerArcherControl::FindTarget() { return EnemyManager::instance->FindNearMonster(*this); }

void PlayerArcherControl::OnAttackHandle() {
    if (target) ProjectileManager::instance->SpawnProjectile(*this, *target);
}

void PlayerSoldier::Init(Control& pc) {
    SetPlayer(&pc);
    _nowState = SoldierState::MOVE;
}

void PlayerSoldier::Update() {
    waitTime += Time::delta;
    if (!_targetControl || !_targetControl->IsLive()) SetTargetControl(EnemyManager::instance->FindNearMonsterXPos());
    if (_targetControl) object.position.x += (_targetControl->Position().x - object.position.x) * Time::delta;
}
