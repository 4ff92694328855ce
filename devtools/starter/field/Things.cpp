/*
 * Moves what flies or walks in the field, and ends bullets on contact. Angles are in degrees, with
 * 0 pointing up and growing to the left. UpTowards makes them and BulletObject::Update turns them
 * back into a direction, so the two must change together.
 */
#include "devtools/starter/field/Things.h"

#include "devtools/starter/field/EnemyObject.h"
#include "engine/world/physics.h"
#include "engine/world/renderer.h"

COMPONENT(Tossed);
COMPONENT(BulletDestroyer);
COMPONENT(BulletObject);

class DropItemObject : public layout::DropItemObject {};
COMPONENT(DropItemObject);

// {0, 1} gives 0, {1, 0} gives -90 and {-1, 0} gives 90.
float UpTowards(Vec2 way) { return std::atan2(-way.x, way.y) * 180 / Pi; }

bool WalkTowards(Object& walker, Vec3 goal, float speed) {
    Vec2 way = Vec2(goal) - Vec2(walker.position);
    float step = speed * Time::delta;
    // At the goal the length is 0 and this is true, so the division below is never by 0.
    bool arrives = way.Length() <= step;
    walker.position = arrives ? goal : walker.position + Vec3(way * (step / way.Length()));
    return arrives;
}

void Tossed::Update() {
    constexpr float gravity = 9.8f;
    _speed.y -= gravity * Time::delta;
    object.position = object.position + Vec3(_speed * Time::delta);
}

void BulletObject::Created() {
    body->OnEnter += {this, [this](Collider& other) {
        if (other.object.Get<BulletDestroyer>() || other.object.Get<EnemyObject>()) object.Destroy();
    }};
}

void BulletObject::Shoot(const Sprite& bulletSprite, float rotation, float speed, float atk) {
    picture->sprite = bulletSprite;
    object.scale = {0.1f, 0.1f, 1};
    object.rotation = rotation;
    _speed = speed;
    _atk = atk;
}

void BulletObject::Update() {
    float angle = object.rotation * Pi / 180;
    // At -90 degrees the direction is {1, 0}, to the right.
    object.position = object.position + Vec3(Vec2{-std::sin(angle), std::cos(angle)} * (_speed * Time::delta));
}
