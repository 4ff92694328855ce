#include "battle/actors/Control.h"

#include "battle/actors/Crowd.h"
#include "battle/actors/ProjectileControl.h"
#include "battle/models/Model.h"
#include "battle/stats/Stat.h"

COMPONENT(Control);

constexpr float halfBody = 0.5f;  // a range is measured to the target's edge

void Control::Created() {
    stat = object.Get<Stat>();
    hpImageBar = headParent->GetBelow<Bar>();
    stat->OnDieAction += {this, &Control::Die};
    stat->OnHpChange += {this, [this] { hpImageBar->MoveTo(float(stat->HpRatio())); }};
    model->On("attack", {this, &Control::Strike});
    model->On("attackEnd", {this, &Control::EndAttack});
    if (auto* crowd = object.GetAbove<Crowd>()) crowd->Join(*this);
    Wire();
}

void Control::Spawn() {
    _isDead = false;
    _stunEnd = _nextAttack = 0;
    target = nullptr;
    body->SetOn(true);
    headParent->SetActive(true);
    headParent->position.y = model->Height();
    hpImageBar->value = 1;
    Play("idle");
}

Vec2 Control::Center() const { return Position() + Vec2{0, model->Height() * object.scale.y / 2}; }
Vec2 Control::Head() const { return Position() + Vec2{0, model->Height() * object.scale.y}; }
float Control::Facing() const { return model->object.scale.x < 0 ? 1 : -1; }
void Control::LookAt(float x) { model->object.scale.x = x >= Position().x ? -1 : 1; }
void Control::Flash() { model->PlayOnTop("hit"); }

void Control::Play(string_view state) {
    _isAttacking = false;
    model->Play(state);
}

void Control::Stand() {
    if (model->State() == "run" || model->State() == "stun") Play("idle");
}

void Control::Halt() {
    isEnableControl = false;
    if (!_isDead) Play("idle");
}

void Control::StartStun(float stunTime) {
    if (IsStun() || !isEnableControl) return;
    _stunEnd = Time::now + stunTime;
    Play("stun");
}

void Control::Update() {
    if (isEnableControl) Step();
}

void Control::Step() {
    if (IsBusy()) return;
    if (!target || !target->IsLive()) target = FindTarget();
    if (!target) return Stand();

    bool isEngaged = _engaged == target;
    if (DistanceToTarget() > attackRange + halfBody + (isEngaged ? slack : 0)) {
        _engaged = nullptr;
        return Approach();
    }
    _engaged = target;
    Stand();
    if (Time::now >= _nextAttack) StartAttack();
}

// Along the road alone: who stands before and who behind is the crowd's to settle.
void Control::Approach() {
    LookAt(target->Position().x);
    float step = moveSpeed * stat->GetMoveSpeedRatio() * Time::delta;
    object.position.x += Facing() * std::clamp(step, 0.f, DistanceToTarget());
    Play("run");
}

void Control::StartAttack() {
    constexpr float slowest = 0.1f;  // a swing must end, whatever slows it
    LookAt(target->Position().x);
    model->SetSpeed("AttackSpeed", std::max(stat->GetAttackSpeed(), slowest));
    Play(attackType == AttackType::SWORD ? "Attack" : attackType == AttackType::BOW ? "Bow" : "Magic");
    _isAttacking = true;
    RestartAttackWait();
}

void Control::Strike() {
    if (!target) return;
    if (attackType == AttackType::SWORD) target->stat->GetAttack(*this);
    else ProjectileControl::Shoot(*this, *target);
}

void Control::Die() {
    _isDead = true;
    isEnableControl = false;
    target = nullptr;
    body->SetOn(false);
    headParent->SetActive(false);
    Play("death");
}
