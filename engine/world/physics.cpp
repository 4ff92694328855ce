/*
 * Finds which colliders overlap and tells both sides once when a contact begins. Colliders list
 * themselves in Contacts while they are enabled and on. TellContacts compares the pairs found now
 * with those of its last run, and OverlapCircle searches the same list on request. Box2D serves
 * only for the exact test of shapes; it moves nothing here.
 */
#include "engine/world/physics.h"

#include <box2d/b2_circle_shape.h>
#include <box2d/b2_collision.h>
#include <box2d/b2_polygon_shape.h>

#include <variant>

#include "engine/scene/phases.h"

COMPONENT(Collider);

namespace {
// A collider where it stands now.
class Shape {
public:
    Shape(Vec2 center, float radius) : _center(center), _reach(radius) {}
    explicit Shape(const Collider& collider) {
        Matrix place = collider.object.WorldMatrix();
        _center = place * collider.offset;
        _across = place.right * (collider.size.x / 2);
        _up = place.up * (collider.size.y / 2);
        _isBox = collider.size != Vec2{};
        // The radius of a circle around the whole shape: a box of 3 by 4 reaches 2.5. A circle
        // under uneven scale takes the larger one and stays round.
        _reach =
            _isBox ? (_across + _up).Length() : collider.radius * std::max(place.right.Length(), place.up.Length());
    }

    bool Overlaps(const Shape& other) const {
        // A cheap test that spares most distant pairs the exact one. For two circles it is already
        // exact.
        if (!((_center - other._center).Length() <= _reach + other._reach)) return false;
        if (!_isBox && !other._isBox) return true;
        // The shapes hold world coordinates already, so neither is moved again.
        b2Transform unmoved({0, 0}, b2Rot(0));
        auto test = [&](const auto& a, const auto& b) { return b2TestOverlap(&a, 0, &b, 0, unmoved, unmoved); };
        return std::visit(test, Exact(), other.Exact());
    }

private:
    std::variant<b2CircleShape, b2PolygonShape> Exact() const {
        if (!_isBox) {
            b2CircleShape circle;
            circle.m_p = {_center.x, _center.y};
            circle.m_radius = _reach;
            return circle;
        }
        b2PolygonShape box;
        // SetAsBox takes half the width and height, which is what _across and _up are long.
        box.SetAsBox(_across.Length(), _up.Length(), {_center.x, _center.y}, std::atan2(_across.y, _across.x));
        // Box2D gives polygons a thin skin, by which boxes would touch across a small gap.
        box.m_radius = 0;
        return box;
    }

    Vec2 _center, _across, _up;
    float _reach;
    bool _isBox = false;
};

bool LiesOn(const Collider& collider, uint32_t layers) {
    int layer = collider.object.layer;
    return layer != Physics::unfoundLayer && layers >> (layer & 31) & 1;
}
}

struct Contacts {
    using Pair = std::pair<Collider*, Collider*>;
    static inline vector<Collider*> colliders;  // those that are on, the oldest first
    static inline vector<Pair> standing;

    static void List(Collider& collider, bool isOn) {
        // Taken out first in either case, so a collider is listed once at most. Its contacts are
        // forgotten too, which lets OnEnter come again after it was off.
        std::erase(colliders, &collider);
        std::erase_if(standing, [&](Pair pair) { return pair.first == &collider || pair.second == &collider; });
        if (isOn) colliders.push_back(&collider);
    }

    static vector<Pair> Find() {
        vector<Pair> found;
        // Without a trigger no pair can count, so the comparison of each with each is spared.
        if (!Any(colliders, [](Collider* collider) { return collider->isTrigger; })) return found;
        vector<Shape> shapes;
        // Built once for each collider, at the same index as in colliders.
        for (Collider* collider : colliders) shapes.emplace_back(*collider);
        for (size_t i = 0; i < colliders.size(); ++i)
            for (size_t k = i + 1; k < colliders.size(); ++k) {
                Collider &a = *colliders[i], &b = *colliders[k];
                // Both must accept the other's layer. The earlier collider always comes first in a
                // pair, so the same contact compares equal from one run to the next.
                if ((a.isTrigger || b.isTrigger) && LiesOn(a, b.meets) && LiesOn(b, a.meets) &&
                    shapes[i].Overlaps(shapes[k]))
                    found.emplace_back(&a, &b);
            }
        return found;
    }
    static bool Stands(const vector<Pair>& pairs, Pair pair) { return std::ranges::find(pairs, pair) != pairs.end(); }
};

void TellContacts() {
    auto before = std::exchange(Contacts::standing, Contacts::Find());
    // Runs over a copy because List erases from standing. The second test below skips pairs that
    // an earlier handler has ended in this way.
    for (auto pair : vector(Contacts::standing)) {  // a handler may switch some off
        if (Contacts::Stands(before, pair) || !Contacts::Stands(Contacts::standing, pair)) continue;
        pair.first->OnEnter(*pair.second);
        pair.second->OnEnter(*pair.first);
    }
}

vector<Collider*> Physics::OverlapCircle(Vec2 center, float radius, uint32_t layers) {
    vector<Collider*> found;
    Shape circle(center, radius);
    // Triggers and solid colliders are both found, and meets plays no part here.
    for (Collider* collider : Contacts::colliders)
        if (LiesOn(*collider, layers) && circle.Overlaps(Shape(*collider))) found.push_back(collider);
    return found;
}

void Collider::SetOn(bool isOn) {
    // The same value again does nothing, so contacts stay. On an inactive object just the flag
    // changes, and Enabled lists the collider later.
    if (std::exchange(_isOn, isOn) != isOn) Contacts::List(*this, isOn && IsActive());
}
void Collider::Enabled() { Contacts::List(*this, _isOn); }
void Collider::Disabled() { Contacts::List(*this, false); }

void Collider::Bind(Binder& bind) {
    bind("radius", radius);
    bind("sizeX", size.x);
    bind("sizeY", size.y);
    bind("offsetX", offset.x);
    bind("offsetY", offset.y);
    bind("trigger", isTrigger);
    bind("on", _isOn);
}
