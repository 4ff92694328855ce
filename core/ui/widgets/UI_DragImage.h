#pragma once

// A handle that acts when it is pulled up far enough, and goes back to its place.
class UI_DragImage : public DragArea {
public:
    Event<> OnEndDragAction;
    float threshold = 200;

private:
    void Handle(Gesture gesture, const Pointer& pointer) override;
    void Created() override { _restY = object.position.y; }
    void Enabled() override { object.position.y = _restY; }

    float _restY = 0;
    bool _hasActed = false;  // in this drag
};
