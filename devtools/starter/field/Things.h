#pragma once
#include "devtools/starter/field/Things.layout.h"

// What flies through the template's field.

// Its object flies and falls.
class Tossed : public Component {
public:
    void Push(Vec2 force) { _speed = _speed + force * 0.02f; }  // for a fiftieth of a second

private:
    void Update() override;

    Vec2 _speed;
};

// Marks a collider that ends bullets and enemies.
class BulletDestroyer : public Component {};

// Flies where its top points, until it meets an enemy or a BulletDestroyer.
class BulletObject : public layout::BulletObject {
public:
    void Shoot(const Sprite& bulletSprite, float rotation, float speed, float atk);
    float GetDamage() const { return _atk; }

private:
    void Created() override;
    void Update() override;

    float _speed = 0, _atk = 0;
};

float UpTowards(Vec2 way);                                 // the rotation that points a top that way
bool WalkTowards(Object& walker, Vec3 goal, float speed);  // this frame's step; true when it is there
