#pragma once
#include "engine/motion/figure/pose.h"

// Hair and cloth: their end stays behind, the wind holds it, a spring brings it home; the tip comes later still.
class Cloth {
public:
    void Follow(const Pose& pose, const Outfit& outfit, float seconds, float headwind);
    // A part in its place, bent where it is soft or has an ankle. The painter is the figure's.
    void Draw(const Painter& painter, const Pose& pose, const Part& part, Color color) const;

private:
    struct Swing {
        bool isKnown = false;
        Vec2 joint;  // where it hung the last time, and how that was turned
        float turn = 0;
        float angle = 0, speed = 0, tip = 0, tipSpeed = 0;
    };
    std::array<Swing, Skeleton::mostSofts> _swings;
};
