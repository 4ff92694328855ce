#include "battle/actors/Control.h"

#include "battle/actors/ProjectileManager.h"
#include "battle/models/Model.h"
#include "battle/models/UIHpBar.h"
#include "battle/stats/Stat.h"

COMPONENT(Control);

constexpr float highestHead = 2.6f, highestChest = 0.7f;  // a giant's numbers would rise under the HUD
constexpr float widestBody = 1.3f;  // or an officer's blade, which is measured to the middle, would fall short

static int LayerOf(ControlType type) {
    using enum ControlType;
    return type == Player      ? Layer::Player
           : type == PVPPlayer ? Layer::PVPPlayer
           : type == Monster   ? Layer::Enemy
                               : Layer::Partner;
}

void Control::Created() {
    stat = object.Get<Stat>();
    attack = object.Get<Attack>();
    move = object.Get<Move>();
    attack->control = move->control = this;
    rayCast->OnDetect += {this, &Control::OnDetectedHandler};
    stat->OnDieAction += {this, &Control::Die};
    if ((hpBar = headParent->GetBelow<UIHpBar>()))
        stat->OnHpChange += {this, [this] { hpBar->OnChangeHp(stat->HpRatio()); }};
    AddEvent();
}

void Control::Adopt(Model& added) {
    model = &added;
    model->On("attack", {this, &Control::OnAttackHandle});
    model->On("attackEnd", {this, &Control::OnAttackEndHandle});
}

void Control::FitToModel() {
    float height = model->Height() * modelParent->scale.y;
    headParent->position.y = height;
    body->size = {std::min(height * (model->IsRiding() ? 0.65f : 0.42f), widestBody), height * 0.85f};
    body->offset.y = body->size.y / 2;
}

void Control::Spawn() {
    object.layer = LayerOf(controlType);
    rayCast->layerMask = IsOnLordsSide() ? 1 << Layer::Enemy | 1 << Layer::PVPPlayer : 1 << Layer::Player;
    _stunEnd = 0;
    stance->position = {};
    ResetTarget();
    headParent->SetActive(true);
    FitToModel();
    if (hpBar) hpBar->Init();
    PlayAnimation("idle");
}

float Control::Height() const { return headParent->position.y * object.scale.y; }
Vec2 Control::Head() const { return Feet() + Vec2{0, std::min(Height(), highestHead)}; }
Vec2 Control::Chest() const { return Feet() + Vec2{0, std::min(Height() / 2, highestChest)}; }

void Control::PlayAnimation(string_view state) {
    attack->Interrupt();
    model->Play(state);
}

void Control::Stand() {
    if (model->State() == "run" || model->State() == "stun") PlayAnimation("idle");
}

void Control::SetActiveControl(bool isActive) {
    isEnableControl = isActive;
    if (isActive || IsDead() || !model) return;
    PlayAnimation("idle");
    if (move->dash) move->dash->StopDash();
}

void Control::StartStun(float stunTime) {
    if (IsStun() || !isEnableControl) return;
    _stunEnd = Time::now + stunTime;
    PlayAnimation("stun");
}

void Control::Update() {
    if (isEnableControl) Step();
}

void Control::Step() {
    if (IsBusy()) return;
    if (!target || !target->IsLive()) {
        if (move->dash) move->dash->StopDash();
        target = FindTarget();
        if (!target) Stand();
        if (!target || !isBoss) return;  // a boss loses no frame
    }
    if (!IsTargetInReach()) return Approach();
    if (!IsAttackDue()) return Wait();
    move->LookAtTarget(*target);
    attack->StartAttack();
}

bool Control::IsTargetInReach() {
    Vec2 way = target->Position() - Position();
    if (std::exchange(_wayToTarget, way) == way && isTargetOnCollider) return true;  // neither has moved
    isTargetOnCollider = false;
    if (std::abs(way.x) <= rayCast->radius + widestBody) rayCast->UpdateRaycast();
    return isTargetOnCollider;
}

void Control::OnDetectedHandler(const vector<Collider*>& colliders) {
    isTargetOnCollider = target && std::ranges::count(colliders, &*target->body);
}

void Control::Approach() {
    move->MoveTarget(*target);
    if (model->State() != "run") PlayAnimation("run");
}

void Control::OnAttackHandle() {
    if (!target) return;
    if (attack->attackType == AttackType::SWORD) target->stat->GetAttack(*this);
    else ProjectileManager::instance->SpawnProjectile(*this, *target);
}

void Control::Die() {
    object.layer = Layer::Dead;
    isEnableControl = false;
    ResetTarget();
    headParent->SetActive(false);
    PlayAnimation("death");
}
