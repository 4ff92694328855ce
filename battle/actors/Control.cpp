#include "battle/actors/Control.h"

#include "battle/actors/ProjectileControl.h"
#include "battle/models/Model.h"
#include "battle/stats/Stat.h"

COMPONENT(Control);

constexpr float slack = 0.5f;        // once within reach, he may be pushed back so far and strike on
constexpr float highestHead = 2.6f;  // a giant's numbers would rise under the HUD
constexpr float flashPause = 0.45f;  // or under the blows of nine he would be white all the time

void Control::Created() {
    stat = object.Get<Stat>();
    hpImageBar = headParent->GetBelow<Bar>();
    stat->OnDieAction += {this, &Control::Die};
    stat->OnHpChange += {this, [this] { hpImageBar->MoveTo(float(stat->HpRatio())); }};
    model->On("attack", {this, &Control::Strike});
    model->On("attackEnd", {this, &Control::EndAttack});
    Wire();
}

void Control::FitToModel() {
    float height = model->Height();
    headParent->position.y = height;
    body->size.y = height * 0.85f;
    body->offset.y = body->size.y / 2;
}

void Control::Spawn() {
    _isDead = false;
    _stunEnd = _nextAttack = 0;
    target = nullptr;
    body->SetOn(true);
    headParent->SetActive(true);
    FitToModel();
    hpImageBar->value = 1;
    Play("idle");
}

Vec2 Control::Center() const { return Position() + Vec2{0, model->Height() * object.scale.y / 2}; }
Vec2 Control::Head() const { return Position() + Vec2{0, std::min(model->Height() * object.scale.y, highestHead)}; }
float Control::Facing() const { return model->object.scale.x < 0 ? 1 : -1; }
float Control::HalfWidth() const { return model->Height() * object.scale.x * (model->IsRiding() ? 0.38f : 0.23f); }
bool Control::IsRunning() const { return model->State() == "run"; }

float Control::GapTo(const Control& other) const {
    return std::abs(other.Position().x - Position().x) - HalfWidth() - other.HalfWidth();
}

void Control::LookAt(float x) { model->object.scale.x = x >= Position().x ? -1 : 1; }

void Control::Flash() {
    if (Time::now < _nextFlash) return;
    _nextFlash = Time::now + flashPause;
    model->PlayOnTop("hit");
}

void Control::Play(string_view state) {
    _isAttacking = false;
    model->Play(state);
}

void Control::Stand() {
    if (IsRunning() || model->State() == "stun") Play("idle");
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

    bool isInReach = GapTo(*target) <= attackRange + (IsEngaged() ? slack : 0);
    _engaged = isInReach ? target : nullptr;
    if (!isInReach) return Approach();
    Stand();
    if (IsAttackDue()) StartAttack();
}

// Along the road alone: everybody keeps his row.
void Control::WalkTo(float x, float haste) {
    LookAt(x);
    float step = moveSpeed * stat->GetMoveSpeedRatio() * haste * Time::delta;
    object.position.x += Facing() * std::clamp(step, 0.f, std::abs(x - Position().x));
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
