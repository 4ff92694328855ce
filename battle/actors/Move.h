#pragma once

class Control;

// While it is started, it multiplies the steps of the Move on its object.
class Dash : public Component {
public:
    float _dashSpeed = 1;
    bool IsDashStart = false;

    void StopDash() { IsDashStart = false; }

    // Nothing in the game calls these yet.
    void StartDash() { IsDashStart = true; }
    void StartDash(float dashSpeed);
};

// Steps a fighter straight towards another, and turns him.
class Move : public Component {
public:
    Ref<Control> control;
    Ref<Dash> dash;       // may be none
    float moveSpeed = 1;  // units a second

    float GetMoveSpeed() const;  // with buffs, horse and dice
    virtual void MoveTarget(const Control& target);
    void LookAtTarget(const Control& target);
    void InitRotation() { Face(1); }
    void Face(float way);  // to the right when above 0; 0 leaves him as he is

    // Nothing in the game calls these yet.
    void Stop() { Face(1); }

    // To where the target stands now, at so many units a second.
    Routine StartDash(float dashSpeed, Ref<Control> target, Action<> OnEnd = {});

protected:
    float Step(const Control& target, float speed);  // answers how far it went to the right
    float DashingSpeed() const { return GetMoveSpeed() * (dash && dash->IsDashStart ? dash->_dashSpeed : 1); }

private:
    void Created() override { dash = object.Get<Dash>(); }
};

// A lord who goes neither left nor right looks right.
class PlayerMove : public Move {
public:
    void MoveTarget(const Control& target) override { Face(Step(target, DashingSpeed()) >= 0 ? 1 : -1); }
};
