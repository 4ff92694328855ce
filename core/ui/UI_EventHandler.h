#pragma once

// Hands the touches of its object to whoever UI_Base::BindEvent has bound.
class UI_EventHandler : public Widget {
public:
    Event<Pointer> OnClickHandler, OnDragHandler, OnPointUpHandler, OnPointDownHandler;

    bool Takes(Gesture) const override { return true; }
    void Handle(Gesture gesture, const Pointer& pointer) override;
};
