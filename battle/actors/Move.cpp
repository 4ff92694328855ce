#include "battle/actors/Move.h"

#include "battle/actors/Control.h"
#include "battle/stats/Stat.h"

COMPONENT(Dash);
COMPONENT(Move);
COMPONENT(PlayerMove);

void Dash::StartDash(float dashSpeed) {
    _dashSpeed = dashSpeed;
    StartDash();
}

float Move::GetMoveSpeed() const { return moveSpeed * control->stat->GetMoveSpeedRatio(); }

float Move::Step(const Control& target, float speed) {
    Vec2 way = target.Position() - control->Position();
    Vec2 step = Direction(way) * std::min(speed * Time::delta, way.Length());  // a long frame takes him no farther
    object.position = object.position + Vec3(step);
    return step.x;
}

void Move::MoveTarget(const Control& target) { Face(Step(target, DashingSpeed())); }

void Move::LookAtTarget(const Control& target) { Face(target.Position().x >= control->Position().x ? 1 : -1); }

void Move::Face(float way) {
    float& mirror = control->modelParent->scale.x;
    if (way != 0) mirror = std::copysign(mirror, -way);
}

Routine Move::StartDash(float dashSpeed, Ref<Control> target, Action<> OnEnd) {
    if (dash) dash->StartDash(dashSpeed);
    Face(Direction(target->Position() - control->Position()).x);
    co_await Tween::Move(object, target->object.position, dashSpeed, {.ease = Ease::Linear, .bySpeed = true});
    OnEnd();
}
