/*
 * Flies a pooled arrow at 8 units a second along a line fixed at launch, and pushes it back to the
 * pool after 2.2 units or once its target is gone.
 */
#include "scene/intro/SceneArrowControl.h"

#include "battle/actors/Control.h"
#include "core/res/PoolManager.h"

COMPONENT(SceneArrowControl);

constexpr float _speed = 8, _destroyLen = 2.2f;

void SceneArrowControl::InitMove(Vec2 start, Object& target) {
    object.position = Vec3(start);
    _targetControl = &target;
    _dir = Direction(Vec2(target.WorldPosition()) - start);
    // Turns the arrow before its first picture; the reset below leaves this step out of the flown
    // length.
    Step();
    _appendLen = 0;
}

void SceneArrowControl::FixedStep() {
    if (_appendLen > _destroyLen || !_targetControl) PoolManager::instance->Push(object);
    else Step();
}

void SceneArrowControl::Step() {
    object.position = object.position + Vec3(_dir * (_speed * Time::fixedStep));
    _appendLen += _speed * Time::fixedStep;
    // Only the rotation follows a moving target, the path does not.
    Vec2 way = _targetControl->WorldPosition() - object.position;
    object.rotation = std::atan2(way.y, way.x) * 180 / Pi;
}
