#include "scene/intro/FirstScenePartnerControl.h"

#include "battle/actors/Control.h"
#include "battle/models/PartnerModel.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/StageManager.h"
#include "core/res/PoolManager.h"
#include "core/res/SoundManager.h"
#include "scene/intro/SceneArrowControl.h"
#include "tables/partners/Partner.h"

COMPONENT(FirstScenePartnerControl);

constexpr float attackTime = 0.5f, blinkFrequency = 0.2f;
constexpr int blinkSteps = 25;

void FirstScenePartnerControl::ShowPartner(int partnerID) {
    _hasBow = Chart::Partner->GetItem(partnerID)->AttackType == "Bow";
    _anim->InitModel(partnerID);
    _anim->SetSpeed("AttackSpeed", 1.15f);  // a blow ends before the next begins
    _anim->On("attack", {this, &FirstScenePartnerControl::OnAttackHandle});
    _anim->On("attackEnd", {this, &FirstScenePartnerControl::OnAttackEndHandle});
}

void FirstScenePartnerControl::SetTarget(Object& target) {
    _target = &target;
    ChangeState(NowState::MoveToTarget);
}

void FirstScenePartnerControl::ChangeState(NowState state) {
    _state = state;
    if (state == NowState::MoveToTarget) _anim->Play("run");
    if (state == NowState::Attack) KeepAttacking();
}

void FirstScenePartnerControl::Update() {
    if (_state != NowState::MoveToTarget) return;
    Vec2 way = _target->WorldPosition() - object.WorldPosition();
    if (way.Length() < attackLen) ChangeState(NowState::Attack);
    else object.position.x += Direction(way).x * moveSpeed * Time::delta;
}

Routine FirstScenePartnerControl::KeepAttacking() {
    while (_state == NowState::Attack) {
        _anim->Play("attack");
        co_await Seconds(attackTime);
    }
}

void FirstScenePartnerControl::OnAttackHandle() {
    if (_hasBow) {
        auto& arrow = PoolManager::instance->Pop<SceneArrowControl>(*StageManager::instance->field->effects);
        return arrow.InitMove(_anim->PlaceOf("body"), *_target);
    }
    OnAttackEndHandle();
    SoundManager::instance->PlaySound("HitSound");
}

void FirstScenePartnerControl::OnAttackEndHandle() const {
    StageManager::instance->field->Show("NormalMonsterHitedEffect", _target->WorldPosition());
}

Routine FirstScenePartnerControl::StartBlink() {
    for (int step = 0; step < blinkSteps; ++step) {
        _anim->object.alpha = float(step % 2);
        co_await Seconds(blinkFrequency);
    }
    _anim->SetActive(false);
}
