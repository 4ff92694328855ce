#pragma once
#include "battle/actors/ProjectileControl.layout.h"

class Control;

// An arrow or a spell. It flies straight to where its target stood, and lands on the first foe in its way.
class ProjectileControl : public layout::ProjectileControl {
public:
    static void Shoot(Control& shooter, Control& target);

private:
    void Created() override;
    void AfterUpdate() override;
    void Touch(Collider& other);
    void Land(Control& struck);

    Ref<Control> _shooter, _target;
    Vec2 _way;
    float _flown = 0;
};
