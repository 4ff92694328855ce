#pragma once

class Control;

// A skill's hit box. Its clip switches it on and off, and ends it: see hitbox.layout.
class PlayerSkillElement : public Component {
public:
    Action<Control&> OnTriggerAction;  // it has touched somebody who is fighting

    // It leaves with the stage at the latest. None when there is no such layout.
    static PlayerSkillElement* Spawn(string_view layout, Vec2 place, float facing = 1);

    void SetTarget(Ref<Control> control) { _target = control; }  // it touches him alone
    void Follow(Control& control);
    void SetMove(float speed) { _speed = speed; }  // to the right
    void SetDurationTime(float duration) { _end = Time::now + duration; }
    void EndSkill();

private:
    void Created() override;
    void Update() override;
    void Disabled() override;
    void Touch(Collider& other);

    Ref<Collider> _colliderObj;
    Ref<Control> _followed;
    std::optional<Ref<Control>> _target;
    Vec2 _offset;
    float _speed = 0;
    double _end = INFINITY;
};
