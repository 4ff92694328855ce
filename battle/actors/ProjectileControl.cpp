#include "battle/actors/ProjectileControl.h"

#include "battle/actors/Control.h"
#include "battle/actors/ProjectileManager.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/StageManager.h"
#include "battle/stats/Stat.h"

COMPONENT(ProjectileMove);
COMPONENT(ProjectileTrigger);
COMPONENT(ProjectileHited);
COMPONENT(ProjectileControl);

constexpr float _speed = 10, _destroyLen = 10;
constexpr float arcSeconds = 0.8f, arcHeight = 0.6f;

void ProjectileMove::Init(Vec2 start, Control& target, MoveDirection direction) {
    object.position = Vec3(_start = start);
    _targetControl = &target;
    _moveDirection = direction;
    _aim = target.BodyCenter();
    _dir = Direction(_aim - start);
    _age = 0;
    Turn(_dir);
    Step();
    _appendLen = 0;
}

void ProjectileMove::FixedStep() {
    bool hasArrived = _moveDirection == MoveDirection::Parabola || _moveDirection == MoveDirection::None;
    if (_appendLen > _destroyLen || (hasArrived && _age > arcSeconds))
        ProjectileManager::instance->Remove(*object.Get<ProjectileControl>());
    else Step();
}

void ProjectileMove::Step() {
    using enum MoveDirection;
    if (_moveDirection == XLine) return;
    if (_moveDirection != Line && _targetControl) _aim = _targetControl->BodyCenter();
    _age += Time::fixedStep;
    Vec2 from = object.position, to = _moveDirection == Line ? from + _dir * (_speed * Time::fixedStep) : _aim;
    if (_moveDirection == Parabola) {
        float way = std::min(_age / arcSeconds, 1.f);
        to = Lerp(_start, _aim, way) + Vec2{0, 4 * arcHeight * way * (1 - way)};
        Turn(_aim - to);
    } else {
        _appendLen += (to - from).Length();
    }
    object.position = Vec3(to);
}

// Nothing heals an officer, and he fights in front: in an hour of idling, stray arrows would fell them all.
void ProjectileTrigger::Created() {
    Collider& tip = *object.Get<Collider>();
    tip.meets = 1 << Layer::Player | 1 << Layer::PVPPlayer | 1 << Layer::Enemy;
    tip.OnEnter += {this, &ProjectileTrigger::Touch};
}

void ProjectileTrigger::Touch(Collider& other) {
    auto* touched = other.object.GetAbove<Control>();
    if (touched && touched->IsLive() && touched->IsOnLordsSide() != isOfLordsSide) HandleOnTrigger(*touched);
}

void ProjectileHited::StartHitedParticle() const {
    if (_hitedParticle.empty()) return;
    Vec2 ahead = object.LocalMatrix().right;
    StageManager::instance->field->Show(_hitedParticle, Vec2(object.position) + ahead * 0.5f).scale.x =
        ahead.x < 0 ? -1 : 1;
}

void ProjectileControl::Created() { projectileTrigger->HandleOnTrigger += {this, &ProjectileControl::Hit}; }

void ProjectileControl::Init(Control& createdControl, Control& targetControl,
                             ProjectileMove::MoveDirection moveDirection) {
    _createControl = &createdControl;
    projectileTrigger->isOfLordsSide = createdControl.IsOnLordsSide();
    projectileMove->Init(createdControl.centerPivot(), targetControl, moveDirection);
    shaft->sprite = {createdControl.attack->attackType == Control::AttackType::MAGIC ? "fx-orb" : "fx-arrow"};
}

void ProjectileControl::Hit(Control& struck) {
    if (!IsActive() || !_createControl) return;
    struck.stat->GetAttack(*_createControl, {.isRanged = true, .pc = this});
    if (!isPierce) ProjectileManager::instance->Remove(*this);
}
