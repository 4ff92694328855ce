#pragma once

class Control;

// A skill's hit box. Its clip switches it on and off, and ends it: see hitbox.layout.
class PlayerSkillElement : public Component {
public:
    Action<> StartSkillElementAction;                   // at its clip's StartSkill
    Action<Control&> OnTriggerAction;                   // it has touched somebody who is fighting
    Action<PlayerSkillElement&> EndSkillElementAction;  // once; not when the stage takes it away
    bool FixedTarget = false;                           // it touches targetControl alone
    Ref<Control> targetControl, ownerControl;

    // It touches what is near that place, and is seen so far aside, where the figure stands. It leaves with the stage
    // at the latest. None when there is no such layout.
    static PlayerSkillElement* Spawn(string_view layout, Vec2 place, float facing = 1, Vec2 aside = {});

    void SetParent(Control& control, bool setTransform);  // its target; true: it goes along, and ends with him
    void SetOwner(Control& control);
    void SetMoveVector(Vec2 direction) { _moveVector = direction; }
    void SetMoveSpeed(float speed) { _moveSpeed = speed; }
    void SetMove(bool isMove) { _isMove = isMove; }
    void SetDurationTime(float duration) { _end = Time::now + duration; }
    void StartSkillElement();  // its clip, from the beginning
    void EndSkill();

private:
    void Created() override;
    void Update() override;
    void Disabled() override;
    void OnClipEvent(string_view event, string_view argument);
    void Touch(Collider& other);

    Ref<Collider> _colliderObj;
    Vec2 _boxOffset;              // of its layout
    std::optional<Vec2> _offset;  // from the target with whom it goes
    Vec2 _moveVector;
    float _moveSpeed = 0;
    bool _isMove = false;
    double _end = INFINITY;
};
