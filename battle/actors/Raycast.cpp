#include "battle/actors/Raycast.h"

COMPONENT(Raycast);

void Raycast::Bind(Binder& bind) {
    bind("radius", radius);
    bind("circleHeight", height);
}

vector<Collider*> Raycast::CheckPhysicsOverlap(Vec2 position) const {
    return Physics::OverlapCircle(position + Vec2{0, height / 2}, radius, layerMask);
}

void Raycast::UpdateRaycast() const {
    if (auto found = CheckPhysicsOverlap(Vec2(object.WorldPosition()) + offset); !found.empty()) OnDetect(found);
}
