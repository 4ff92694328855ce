#pragma once
#include "engine/base/geometry.h"

// Angles are degrees: clockwise where y grows downwards.
constexpr float degree = Pi / 180;

// The same direction as the angle, by the short way from another.
inline float Near(float angle, float other) {
    float turns = (angle - other) / 360;
    return angle - 360 * float(int(turns + (turns < 0 ? -0.5f : 0.5f)));
}

// Cosine and sine, true to a ten-thousandth: a crowd of figures asks for thousands in each frame.
inline Vec2 Direction(float angle) {
    float x = Near(angle, 0) * (degree / 2), xx = x * x;
    float sine = x * (1 + xx * (-0.1666568f + xx * (0.00831238f - xx * 0.00018492f)));
    float cosine = 1 + xx * (-0.4999356f + xx * (0.04150706f - xx * 0.00127575f));
    return {cosine * cosine - sine * sine, 2 * sine * cosine};
}

inline float AngleOf(Vec2 way) { return std::atan2(way.y, way.x) / degree; }
inline Vec2 Turned(Vec2 way, Vec2 direction) {
    return {direction.x * way.x - direction.y * way.y, direction.y * way.x + direction.x * way.y};
}

inline float Smooth(float share) {
    share = std::clamp(share, 0.f, 1.f);
    return share * share * (3 - 2 * share);
}
