#pragma once
#include "battle/models/Model.h"

using ControlModelChangeType = ModelChangeType;

// The flash of a hit, for the plain sprite on its object.
class ControlModel : public Component {
public:
    Ref<Figure> _anim;
    ControlModelChangeType nowModelChangeType = ControlModelChangeType::Normal;  // in any other, the flash stays
    Color _hitedColor = Color::Hex(0xFF8070), _normalColor = White;

    void ChangeHitedColor();

    // Nothing in the game calls these yet.
    void SetModel(Figure& anim) { _anim = &anim; }

private:
    void Enabled() override { Tint(_normalColor); }
    void Tint(Color color) { object.Get<SpriteRenderer>()->color = color; }
    Routine CoBackToNormalColor();
};

class ControlSpriteModel : public Component {};
