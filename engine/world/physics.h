#pragma once
#include "engine/scene/type.h"

// The shape by which an object is found and touched: a circle, or a box when it has a size.
class Collider : public Component {
public:
    float radius = 0.5f;
    Vec2 size, offset;
    bool isTrigger = false;
    uint32_t meets = ~0u;      // a bit for each layer that it touches
    Event<Collider&> OnEnter;  // once a contact, in a fixed step, to both; one of them must be a trigger

    bool IsOn() const { return _isOn; }
    void SetOn(bool isOn);  // off and on again makes every contact a new one

protected:
    void Bind(Binder& bind) override;

private:
    friend struct Contacts;
    void Enabled() override;
    void Disabled() override;
    bool _isOn = true;
};

namespace Physics {
constexpr int unfoundLayer = 2;  // nothing finds or touches what lies on it

vector<Collider*> OverlapCircle(Vec2 center, float radius, uint32_t layers = ~0u);
}
