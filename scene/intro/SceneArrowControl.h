#pragma once
#include "scene/intro/SceneArrowControl.layout.h"

// An arrow of the intro: it flies a short way towards its target, and hits nothing.
class SceneArrowControl : public layout::SceneArrowControl {
public:
    void InitMove(Vec2 start, Object& target);

private:
    void FixedStep() override;
    void Step();

    Ref<Object> _targetControl;
    Vec2 _dir;
    float _appendLen = 0;
};
