#pragma once
#include "devtools/starter/field/Things.layout.h"

// What flies through the template's field.

// Its object flies and falls.
class Tossed : public Component {
public:
    void Toss(Vec2 speed, float spin = 0);  // units and degrees a second

private:
    void Update() override;

    Vec2 _speed;
    float _spin = 0;
};

// Flies straight on, until it meets an enemy or has left the field.
class BulletObject : public layout::BulletObject {
public:
    void Shoot(const Sprite& sprite, Vec2 from, Vec2 to, float speed, float atk);

private:
    void FixedStep() override { object.position = object.position + Vec3(_speed * Time::fixedStep); }

    Vec2 _speed;
};

// The picture of what a kill has paid.
class DropItemObject : public layout::DropItemObject {
public:
    void Drop(int itemID, Vec2 place);
};

float DegreesOf(Vec2 way);
