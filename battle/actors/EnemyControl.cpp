#include "battle/actors/EnemyControl.h"

#include "battle/actors/EnemyManager.h"
#include "battle/actors/PlayerControl.h"
#include "battle/models/EnemyModel.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/CameraManager.h"
#include "battle/stage/StageManager.h"
#include "battle/stage/StageRules.h"
#include "core/res/SoundManager.h"

COMPONENT(EnemyControl);

void EnemyControl::Bind(Binder& bind) {
    layout::EnemyControl::Bind(bind);
    bind("hasBar", _hasBar);
}

void EnemyControl::Dress(const Chart::Enemy::Item& row, bool checkIsHorse) {
    if (!enemyModel) {
        if (row.ModelName == "EnemyPlayerModel") enemyModel = &AddModel<EnemyPlayerModel>();
        else if (row.ModelName == "DG08Model") enemyModel = &AddModel<EnemyDG08Model>();
        else enemyModel = &AddModel<EnemyModel>();
        model->On("DeathEnd", {this, &EnemyControl::RemoveMonster});
    }
    enemyModel->InitModel(row, checkIsHorse);
}

void EnemyControl::CreateModel(int enemyID, bool checkIsHorse) {
    const auto& row = *Chart::Enemy->GetItem(enemyID);
    Dress(row, checkIsHorse);
    SetEnemyInfo(row);
}

void EnemyControl::CreateBossModel(int enemyID) {
    const auto& row = *Chart::Enemy->GetItem(enemyID);
    Dress(row, false);
    SetEnemyBoss(row);
}

void EnemyControl::SetEnemyInfo(const Chart::Enemy::Item& row) {
    attack->attackType = row.AttackType;
    attack->SetAttackWaitTime(row.AttackWaitTime);
    move->moveSpeed = row.MoveSpeed;
    rayCast->radius = row.AttackRange;
}

void EnemyControl::SetEnemyBoss(const Chart::Enemy::Item& row) {
    SetEnemyInfo(row);
    attack->CompleteAttackWait();
}

void EnemyControl::InitControl(const MonsterPlan& plan) {
    CreateModel(plan.modelID.value_or(plan.enemyID), plan.rides);
    controlID = plan.enemyID;
    if (plan.attackWait) attack->SetAttackWaitTime(*plan.attackWait);
    attack->InitAttackWait();
    _walks = plan.walks;
    object.scale = object.scale * plan.scale;
    Spawn();
    if (!_hasBar) stance->position.x = _room = model->IsRiding() ? 1.3f : 0.8f;
    else if (plan.scale > 1) _room = 0.7f;
    enemyModel->ToggleSortFront(true);
    ToggleHpBar(true);
    isEnableControl = true;

    object.alpha = 0;  // a wide screen shows where it appears
    Tween::Fade(object, 1, 0.25f);
}

Control* EnemyControl::FindTarget() {
    Control* lord = StageManager::instance->FindNearPlayer(*this);
    return lord->IsLive() ? lord : nullptr;
}

void EnemyControl::Step() {
    float shuffle = 1.5f * Time::delta, place = lag - Facing() * _room;
    stance->position.x += std::clamp(place - stance->position.x, -shuffle, shuffle);
    Control::Step();
}

void EnemyControl::Approach() {
    if (!_walks) return Stand();
    float from = Position().y;
    Control::Approach();
    stance->position.y += (from - Position().y) * keptShare;
}

void EnemyControl::OnAttackHandle() {
    if (attack->attackType == AttackType::SWORD && model->IsRiding())
        StageManager::instance->field->Show("MonsterAttackEffect", centerPivot()).scale.x = Facing();
    Control::OnAttackHandle();
}

void EnemyControl::Die() {
    Control::Die();
    enemyModel->ToggleSortFront(false);
    StageManager& stage = *StageManager::instance;
    if (!_hasBar) {
        stage.field->Show("BossFall", Position());
        stage.cameraManager->ShakeCamera(0.25f, 0.3f);
        SoundManager::instance->PlaySound("BossSound");
    }
    if (stage.IsFighting()) stage.Rules().OnKill(*this);
}

void EnemyControl::RemoveMonster() {
    if (!isBoss) EnemyManager::instance->RemoveMonster(*this);
}
