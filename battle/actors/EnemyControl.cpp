#include "battle/actors/EnemyControl.h"

#include "battle/actors/Crowd.h"
#include "battle/actors/EnemyManager.h"
#include "battle/actors/PlayerControl.h"
#include "battle/models/Model.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/CameraManager.h"
#include "battle/stage/StageManager.h"
#include "battle/stage/StageRules.h"
#include "battle/stats/Stat.h"
#include "core/res/SoundManager.h"
#include "records/profile/UserData.h"

COMPONENT(EnemyControl);

void EnemyControl::Bind(Binder& bind) {
    layout::EnemyControl::Bind(bind);
    bind("isBoss", isBoss);
    bind("hasBar", _hasBar);
    bind("mirrorsLord", _mirrorsLord);
}

void EnemyControl::InitControl(const MonsterPlan& plan) {
    const auto& row = *Chart::Enemy->GetItem(plan.enemyID);
    controlID = row.EnemyID;
    attackType = row.AttackType;
    attackRange = row.AttackRange;
    attackWait = plan.attackWait.value_or(row.AttackWaitTime);
    moveSpeed = row.MoveSpeed;
    _walks = plan.walks;
    object.scale = object.scale * plan.scale;

    if (_mirrorsLord) {
        model->ChangeModelByRankNum(UserData->Rank);
        model->ChangeModelByHorse(UserData->HorseRank);
        model->tint = Model::shade;
    } else {
        model->ShowEnemy(row.EnemyID);
    }
    model->On("DeathEnd", {this, [this] { EnemyManager::instance->RemoveMonster(*this); }});
    if (isBoss) stat->AttackSpeed = row.AttackSpeed;
    stat->SetStat(plan.attack, plan.hp);
    Spawn();
    headParent->SetActive(_hasBar);
    isEnableControl = true;
}

Routine EnemyControl::MakeEntrance() {
    constexpr float aboveTheView = 7;
    StageManager::instance->OnFoeName(Chart::Enemy->GetItem(controlID)->EnemyName);
    isEnableControl = model->hasShadow = false;
    model->object.position.y = aboveTheView;
    co_await Tween::Move(model->object, {}, 0.35f, {.ease = Ease::InQuad, .delay = 0.3f});
    model->hasShadow = true;
    ShakeTheGround("BossLanding");
    Play("skill");
}

void EnemyControl::ShakeTheGround(string_view effect) const {
    StageManager::instance->field->Show(effect, Position());
    StageManager::instance->cameraManager->ShakeCamera(0.25f, 0.3f);
    SoundManager::instance->PlaySound("BossSound");
}

Control* EnemyControl::FindTarget() {
    Control* lord = StageManager::instance->PlayerControl;
    return lord->IsLive() ? lord : nullptr;
}

void EnemyControl::Approach() {
    LookAt(target->Position().x);
    if (_walks && !Crowd::IsBlocked(*this, EnemyManager::instance->Targets())) Control::Approach();
    else Stand();
}

void EnemyControl::Strike() {
    if (attackType == AttackType::SWORD && model->IsRiding())
        StageManager::instance->field->Show("MonsterAttackEffect", Center()).scale.x = Facing();
    Control::Strike();
}

void EnemyControl::Die() {
    Control::Die();
    model->order = -1;  // behind the living
    StageManager& stage = *StageManager::instance;
    if (stage.Rules().IsSingleCombat()) ShakeTheGround("BossFall");
    if (stage.IsFighting()) stage.Rules().OnKill(*this);
}
