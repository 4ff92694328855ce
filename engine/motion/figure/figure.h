#pragma once
#include <memory>

#include "engine/motion/playback.h"
#include "engine/world/renderer.h"

class Puppet;

// A jointed figure that plays the states of content/clips/figure.states. It looks left; scale.x = -1 turns it round.
// In the world it stands on its object's place; on a canvas, given a width and a height, it is fitted into them.
//     Figure lord look=Lord horse=Horse_2 state=run
// States: idle, run, Attack, Bow, Magic, skill, skillIdle, stun, death, victory. Shown again, it is idle.
// A dead monster vanishes; the lord and the officers stay lying until they play something else.
// Events: attack, attackEnd, skill, skillEnd, DeathEnd. A run keeps pace with its object, so that the feet hold.
class Figure : public Playback, public Renderer {
public:
    ENUM(Slot, Foot, Armor, Helmet, Weapon, Horse);

    Color tint;           // of rider and horse, all but the eyes
    float tintShare = 1;  // less lets their own colours through, most of all the face's
    bool hasShadow = true;

    Figure();
    ~Figure() override;

    // Names are those of docs/figures.md. One that is not there is logged once, and leaves its slot empty.
    void SetLook(string_view look);           // all slots: "Lord", "1001/1001", "Enemy_101"
    void Wear(Slot slot, string_view piece);  // "Rank3_Helmet", "25", "101_body", "Horse_8"; "" takes it off
    string_view Worn(Slot slot) const;
    bool IsRiding() const { return !Worn(Slot::Horse).empty(); }
    // Draws these bones by their orders, while it keeps this horse. Its rider has 0; the other bones of a horse lie
    // with the next of these that the skeleton draws after them.
    void SortParts(const Map<string_view, int>& orders);
    float Height() const;  // from the ground to the top of its head, in world units before its object's scale
    Vec2 PlaceOf(string_view part) const;  // in the world, now: "body", "head", "weapon_l", "foot_r"

    using Playback::PlayClip;          // this very one, outside the states: it stays at its end
    void PlayOnTop(string_view clip);  // once, interrupting nothing: "hit"

    void Draw(const Painter& painter) const override;
    static const Controller& States();

protected:
    void Bind(Binder& bind) override;

private:
    void Update() override;
    void Disabled() override;
    string Name() const override { return object.name; }
    bool HasTrait(string_view trait) const override;
    void Began() override;
    void Passed(double from, double to) override;
    float Pace(const Matrix& place, float seconds);
    void Redress();

    std::unique_ptr<Puppet> _puppet;
    mutable std::optional<Rect> _frame;  // what is fitted into a box
    struct {
        std::optional<Vec2> place;
        float way = 0, seconds = 0;  // of late
    } _travel;
};
