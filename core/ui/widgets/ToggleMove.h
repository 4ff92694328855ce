#pragma once
#include "core/ui/widgets/ToggleMove.layout.h"

// A switch of two parts, of which one slides in while the other slides out.
class ToggleMove : public layout::ToggleMove {
public:
    Event<bool> ToggleDamageView;
    bool nowToggleState = true;

    void SetState(bool toggle);  // at once, and tells nobody
    void Toggle(bool state);

    // Nothing in the game calls these yet.
    void SetInitState() { SetState(initToggleState); }

protected:
    void Bind(Binder& bind) override;

private:
    void Place(float seconds);
    Vec3 onPosition, offPosition;
    bool initToggleState = false;
};
