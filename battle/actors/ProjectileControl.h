#pragma once
#include "battle/actors/ProjectileControl.layout.h"

class Control;

// The flight of a projectile, in fixed steps.
class ProjectileMove : public Component {
public:
    enum class MoveDirection {
        Line,      // straight to where its target stood, and on
        Parabola,  // in an arc onto him
        None,      // it is there at once
        XLine      // it stays
    };

    void Init(Vec2 start, Control& target, MoveDirection direction);

private:
    void FixedStep() override;
    void Step();
    void Turn(Vec2 way) { object.rotation = std::atan2(way.y, way.x) * 180 / Pi; }

    Ref<Control> _targetControl;
    MoveDirection _moveDirection = MoveDirection::Line;
    Vec2 _start, _aim, _dir;
    float _appendLen = 0, _age = 0;
};

// Tells of the living foes that it touches.
class ProjectileTrigger : public Component {
public:
    Event<Control&> HandleOnTrigger;
    bool isOfLordsSide = false;

private:
    void Created() override;
    void Touch(Collider& other);
};

// What shows where it has struck.
class ProjectileHited : public Component {
public:
    string_view _hitedParticle = "NormalMonsterHitedEffect";  // a layout; may be empty
    void StartHitedParticle() const;
};

// An arrow or a spell: the first foe in its way takes its shooter's blow.
class ProjectileControl : public layout::ProjectileControl {
public:
    bool isPierce = false;  // it flies on, and strikes the next too

    void Init(Control& createdControl, Control& targetControl, ProjectileMove::MoveDirection moveDirection);

private:
    void Created() override;
    void Disabled() override { isPierce = false; }
    void Hit(Control& struck);

    Ref<Control> _createControl;
};
