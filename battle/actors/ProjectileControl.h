#pragma once
#include "battle/actors/ProjectileControl.layout.h"

class Control;

// An arrow or a spell. It flies straight to where its target stood, and lands on the first foe in its way.
class ProjectileControl : public layout::ProjectileControl {
public:
    static void Shoot(Control& shooter, const Control& target);

private:
    void Created() override;
    void Update() override;
    void Touch(Collider& other);

    Ref<Control> _shooter;
    Vec2 _way;
    float _flown = 0;
};
