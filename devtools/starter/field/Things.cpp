#include "devtools/starter/field/Things.h"

#include "devtools/starter/field/EnemyObject.h"
#include "engine/world/physics.h"
#include "engine/world/renderer.h"

COMPONENT(Tossed);
COMPONENT(BulletObject);
COMPONENT(DropItemObject);

float DegreesOf(Vec2 way) { return std::atan2(way.y, way.x) * 180 / Pi; }

void Tossed::Toss(Vec2 speed, float spin) {
    _speed = speed;
    _spin = spin;
}

void Tossed::Update() {
    constexpr float gravity = 9.8f;
    _speed.y -= gravity * Time::delta;
    object.position = object.position + Vec3(_speed * Time::delta);
    object.rotation += _spin * Time::delta;
}

void BulletObject::Shoot(const Sprite& sprite, Vec2 from, Vec2 to, float speed, float atk) {
    constexpr float range = 20;
    picture->sprite = sprite;
    _speed = (to - from) * (speed / (to - from).Length());
    object.position = Vec3(from);
    object.rotation = DegreesOf(_speed);
    object.Destroy(range / speed);
    body->OnEnter += {this, [this, atk](Collider& other) {
        auto* enemy = other.object.Get<EnemyObject>();
        if (!enemy) return;
        object.Destroy();
        enemy->TakeDamage(atk);
    }};
}

void DropItemObject::Drop(int itemID, Vec2 place) {
    _icon->sprite = {std::to_string(itemID)};
    object.position = Vec3(place);
    tossed->Toss({Random::Range(1.f, 2.f) * (Random::Range(0, 2) ? 1 : -1), Random::Range(4.f, 6.f)});
    object.Destroy(4);
}

// Sends one or two clouds across the sky, every few seconds.
class CloudManager : public Component {
    void Started() override { KeepCreating(); }

    Routine KeepCreating() {
        for (;;) {
            for (int left = Random::Range(1, 3); left > 0; --left) CreateCloud();
            co_await Seconds(Random::Range(1.f, 3.f));
        }
    }

    void CreateCloud() {
        constexpr float edge = 12, speed = 3;
        Object& cloud = Make("starter-cloud", &object);
        float size = Random::Range(0.5f, 0.7f);
        cloud.scale = {size, size, 1};
        cloud.position = {edge + Random::Range(0.f, 5.f), Random::Range(2.f, 4.5f)};
        float seconds = (cloud.position.x + edge) / speed;
        Tween::Move(cloud, {-edge, cloud.position.y}, seconds, {.ease = Ease::Linear});
        cloud.Destroy(seconds);
    }
};
COMPONENT(CloudManager);
