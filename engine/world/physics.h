#pragma once
#include "engine/scene/type.h"

// What detection circles find, unless its object lies on layer 2.
class Collider : public Component {};

class DetectionCircle : public Component {
public:
    float radius = 1;
    vector<Collider*> Detect() const;

protected:
    void Bind(Binder& bind) override;
};
