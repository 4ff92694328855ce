#include "engine/world/physics.h"

#include "engine/scene/make.h"

COMPONENT(Collider);
COMPONENT(DetectionCircle);

void DetectionCircle::Bind(Binder& bind) { bind("radius", radius); }

static void Find(const Object& object, auto visit) {
    if (!object.IsActive()) return;
    if (auto* collider = object.Get<Collider>()) visit(collider);
    for (Object* child : object.Children()) Find(*child, visit);
}
vector<Collider*> DetectionCircle::Detect() const {
    constexpr int undetected = 2;
    vector<Collider*> found;
    Find(SceneRoot(), [&](Collider* collider) {
        float distance = (collider->object.WorldPosition() - object.WorldPosition()).Length();
        if (collider->object.layer != undetected && distance <= radius) found.push_back(collider);
    });
    return found;
}
