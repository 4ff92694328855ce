#include "battle/actors/Crowd.h"

#include "battle/actors/Control.h"
#include "battle/backdrop/Backdrop.h"
#include "battle/models/Model.h"

COMPONENT(Crowd);

// Figures are much higher than the ground is deep, so one right behind another would be hidden: the room that each
// wants is deeper than the ground, and a crowd settles in a zigzag.
constexpr Vec2 room{1.35f, 1.5f};
constexpr float firmness = 7;  // units a second, of two on the very same spot

// From one to the other, in rooms: below a length of 1 they are too close.
static Vec2 Between(const Control& from, const Control& to) {
    Vec2 way = (to.Position() - from.Position()) * (2 / (from.object.scale.x + to.object.scale.x));
    return {way.x / room.x, way.y / room.y};
}

static void Push(Control& fighter, Vec2 by) {
    if (fighter.controlType == ControlType::Player || fighter.controlType == ControlType::PVPPlayer || fighter.isBoss)
        return;
    Vec3& place = fighter.object.position;
    place.x += by.x;
    place.y = std::clamp(place.y + by.y, Backdrop::frontRow, Backdrop::backRow);
}

void Crowd::Join(Control& fighter) { _fighters.push_back(&fighter); }

bool Crowd::IsBlocked(const Control& fighter) const {
    float near = fighter.model->State() == "run" ? 0.95f : 1.15f;  // or he would start and stop in every frame
    return Any(_fighters, [&](const Control* other) {
        if (!other || !other->IsLive() || other->controlType != fighter.controlType) return false;
        Vec2 way = Between(fighter, *other);
        return way.x * fighter.Facing() > 0 && way.Length() < near && other->attackRange <= fighter.attackRange &&
               other->model->State() != "run";
    });
}

void Crowd::Update() {
    std::erase_if(_fighters, [](const Control* fighter) { return !fighter; });
    float strength = firmness * std::min(Time::delta, 0.1f);
    for (size_t i = 0; i < _fighters.size(); ++i)
        for (size_t k = i + 1; k < _fighters.size(); ++k) {
            Control &one = *_fighters[i], &other = *_fighters[k];
            if (!one.IsLive() || !other.IsLive()) continue;
            Vec2 way = Between(one, other);
            float length = way.Length();
            if (length >= 1) continue;
            if (way.x == 0) way.x = 0.01f;  // those who came together must part along the road too
            Vec2 push = way * (strength * (1 - length) / way.Length());
            Push(one, push * -1);
            Push(other, push);
        }
}
