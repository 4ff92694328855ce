#include "battle/actors/ProjectileControl.h"

#include "battle/actors/Control.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/StageManager.h"
#include "battle/stats/Stat.h"
#include "core/res/PoolManager.h"

COMPONENT(ProjectileControl);

constexpr float speed = 10, range = 14;  // enough for the last in the line

void ProjectileControl::Shoot(Control& shooter, Control& target) {
    auto& shot = PoolManager::instance->Pop<ProjectileControl>(*StageManager::instance->field->effects);
    Vec2 way = target.Center() - shooter.Center();
    float angle = std::atan2(way.y, way.x);
    shot._shooter = &shooter;
    shot._target = &target;
    shot._way = {std::cos(angle), std::sin(angle)};
    shot._flown = 0;
    shot.object.position = Vec3(shooter.Center());
    shot.object.rotation = angle * 180 / Pi;
    shot.shaft->sprite = {shooter.attackType == Control::AttackType::MAGIC ? "fx-orb" : "fx-arrow"};
}

void ProjectileControl::Created() { _colliderObj->OnEnter += {this, &ProjectileControl::Touch}; }

void ProjectileControl::AfterUpdate() {
    if (_flown > range) return PoolManager::instance->Push(object);
    float step = speed * Time::delta;
    object.position = object.position + Vec3(_way * step);
    _flown += step;
    // In a long frame it leaps its target without a touch, and would fell those who stand behind him.
    if (_target && _target->IsLive() && (object.position.x - _target->Position().x) * _way.x > 0) Land(*_target);
}

void ProjectileControl::Touch(Collider& other) {
    auto* struck = other.object.Get<Control>();
    if (struck && _shooter && struck->IsLive() && struck->IsOnLordsSide() != _shooter->IsOnLordsSide()) Land(*struck);
}

void ProjectileControl::Land(Control& struck) {
    PoolManager::instance->Push(object);
    if (_shooter) struck.stat->GetAttack(*_shooter, {.isRanged = true});
}
