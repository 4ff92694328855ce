#include "battle/actors/Crowd.h"

#include "battle/actors/Control.h"
#include "battle/backdrop/Backdrop.h"

namespace Crowd {

// Figures are much higher than the ground is deep, so one right behind another would be hidden: the room that each
// wants is deeper than the ground, and a crowd settles in a zigzag.
constexpr float widths = 1.7f, depth = 1.5f;
constexpr float firmness = 12;  // units a second, of two on the very same spot

// From one to the other, in rooms: below a length of 1 they are too close.
static Vec2 Between(const Control& from, const Control& to) {
    Vec2 way = to.Position() - from.Position();
    return {way.x / (widths * (from.HalfWidth() + to.HalfWidth())), way.y / depth};
}

// Nobody is pushed into the one whom he fights.
static void Push(Control& monster, Vec2 by) {
    Vec3& place = monster.object.position;
    if (by.x * monster.Facing() < 0 || !monster.IsEngaged()) place.x += by.x;
    place.y = std::clamp(place.y + by.y, Backdrop::frontRow, Backdrop::backRow);
}

void KeepApart(const vector<Control*>& monsters) {
    float strength = firmness * std::min(Time::delta, 0.1f);
    for (Control* monster : monsters)
        if (Control* foe = monster->target; foe && monster->GapTo(*foe) < 0)
            monster->object.position.x += std::copysign(strength / 2, monster->Position().x - foe->Position().x);
    for (size_t i = 0; i < monsters.size(); ++i)
        for (size_t k = i + 1; k < monsters.size(); ++k) {
            Vec2 way = Between(*monsters[i], *monsters[k]);
            float length = way.Length();
            if (length >= 1) continue;
            if (way.x == 0) way.x = 0.01f;  // those who came together must part along the road too
            Vec2 push = way * (strength * (1 - length) / way.Length());
            Push(*monsters[i], push * -1);
            Push(*monsters[k], push);
        }
}

bool IsBlocked(const Control& monster, const vector<Control*>& monsters) {
    float near = monster.IsRunning() ? 1 : 1.15f;  // or it would start and stop in every frame
    return Any(monsters, [&](const Control* other) {
        Vec2 way = Between(monster, *other);
        return way.x * monster.Facing() > 0 && way.Length() < near && !other->IsRunning() &&
               other->attackRange <= monster.attackRange;
    });
}

}
