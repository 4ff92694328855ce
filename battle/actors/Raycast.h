#pragma once

// What the fighters' objects lie on, as circles and arrows tell them apart.
namespace Layer {
constexpr int Dead = Physics::unfoundLayer, Player = 6, PVPPlayer = 7, Partner = 9, Enemy = 10;
}

// The circle within which a fighter reaches his target. It keeps its size, whatever his.
class Raycast : public Component {
public:
    float radius = 1, height = 0;  // its middle lies half the height above his feet
    Vec2 offset;
    uint32_t layerMask = ~0u;
    Event<const vector<Collider*>&> OnDetect;  // never with none

    vector<Collider*> CheckPhysicsOverlap(Vec2 position) const;
    void UpdateRaycast() const;

protected:
    void Bind(Binder& bind) override;
};
