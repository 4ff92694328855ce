#include "core/ui/widgets/ToggleMove.h"

COMPONENT(ToggleMove);

void ToggleMove::Bind(Binder& bind) {
    layout::ToggleMove::Bind(bind);
    bind("onX", onPosition.x);
    bind("onY", onPosition.y);
    bind("offX", offPosition.x);
    bind("offY", offPosition.y);
    bind("initToggleState", initToggleState);
}

void ToggleMove::SetState(bool toggle) {
    nowToggleState = toggle;
    Place(0);
}

void ToggleMove::Toggle(bool state) {
    nowToggleState = state;
    Place(0.3f);
    ToggleDamageView(state);
}

void ToggleMove::Place(float seconds) {
    for (auto [part, isOn] : {std::pair{originalObj, nowToggleState}, {othersObj, !nowToggleState}}) {
        Vec3 place = isOn ? onPosition : offPosition;
        Tween::Stop(*part);
        if (seconds > 0) Tween::Move(*part, place, seconds);
        else part->position = place;
    }
}
