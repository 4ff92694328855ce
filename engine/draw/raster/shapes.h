#pragma once
#include "engine/draw/drawing.h"

using Rgba = float __attribute__((vector_size(16)));

// What changes evenly from pixel to pixel.
template <class T> struct Slope {
    T first, across, down;

    Slope(T a, T b, T c, const Matrix& toShares)
        : first(a),
          across((b - a) * toShares.right.x + (c - a) * toShares.right.y),
          down((b - a) * toShares.up.x + (c - a) * toShares.up.y) {}
    T At(Vec2 way) const { return first + across * way.x + down * way.y; }
};

// A triangle, or the two that make an upright box.
struct Shape {
    int top, bottom, left, right;  // the pixels to which it is cut
    bool isBox, isAdditive;
    Vec2 origin, corners[3];  // these from top to bottom
    const Texels* texture;
    Slope<Vec2> source;  // texels
    Slope<Rgba> color;

    Vec2 WayTo(int x, int y) const { return Vec2{float(x) + 0.5f, float(y) + 0.5f} - origin; }
    bool IsEmpty() const { return top >= bottom || left >= right; }
};

// In the order in which they are painted, without what large opaque boxes hide.
vector<Shape> ShapesOf(const Drawing& drawing);

// The first pixel whose middle lies at or beyond a place. Neighbours agree on it, so each pixel is painted once.
inline int PixelFrom(double place, double low, double high) {
    return int(std::ceil(std::clamp(place, low, high) - 0.5));
}
