/*
 * Draws the ribbon that a blade leaves behind. Add notes where the edge was and how long the way
 * has become, so that Behind can find the place a given distance back. Draw lays thirteen points
 * along that way, or from hilt to beyond if the ribbon is straight, smooths them and spans two
 * textured strips over them.
 */
#include "engine/motion/figure/trail.h"

// Edges at (0, 0), (3, 4) and (3, 10) get the distances 0, 5 and 11.
void Trail::Add(Vec2 hilt, Vec2 edge, Vec2 beyond) {
    _way.push_back({edge, _way.empty() ? 0 : _way.back().far + (edge - _way.back().place).Length()});
    _hilt = hilt;
    _beyond = beyond;
}

// Needs at least one step. With distances 0, 5 and 11, going back 2 means 9, which lies 4/6 of the
// way from the second step to the third. The step before the one found is strictly nearer the
// start, so the divisor is above zero even if the blade stood still.
Vec2 Trail::Behind(float far) const {
    float at = _way.back().far - far;
    auto next = std::ranges::lower_bound(_way, at, {}, &Step::far);
    if (next == _way.begin()) return next->place;
    if (next == _way.end()) return _way.back().place;
    return Lerp(next[-1].place, next->place, (at - next[-1].far) / (next->far - next[-1].far));
}

void Trail::Draw(const Painter& painter, const Ribbon& ribbon, float left) const {
    if (_way.size() < 3) return;
    constexpr int count = 13;
    // The root keeps the ribbon large for longer: at a quarter of its life it still has half its
    // width and length.
    float strength = std::sqrt(left), length = std::min(_way.back().far, ribbon.length * strength);
    Vec2 middle[count];
    for (int i = 0; i < count; ++i) {
        float share = float(i) / (count - 1);
        middle[i] = ribbon.straight ? Lerp(_hilt, _beyond, share) : Behind(length * (1 - share));
    }
    // Works in place, so each point already sees its smoothed predecessor; the two ends stay where
    // they are.
    for (int pass = 0; pass < 2; ++pass)  // takes the corners out of a way that was measured in few places
        for (int i = 1; i + 1 < count; ++i) middle[i] = middle[i] * 0.5f + (middle[i - 1] + middle[i + 1]) * 0.25f;

    // Both pictures have one box: its length runs along the way, and half its height is the ribbon's width.
    static const Picture &body = Atlas::Get("fx-ribbon"), &heart = Atlas::Get("fx-ribbon-heart");
    for (const Picture* picture : {&body, &heart}) {
        const Rect& bounds = picture->bounds;
        float scale = ribbon.width * strength / (picture->size.y / 2);
        Vertex corners[2 * count];
        int triangles[6 * (count - 1)];
        for (int i = 0; i < count; ++i) {
            Vec2 way = middle[std::min(i + 1, count - 1)] - middle[std::max(i - 1, 0)];
            // The floor of 0.01 avoids a division by zero where neighbouring points coincide.
            Vec2 aside = Vec2{-way.y, way.x} * (scale / std::max(way.Length(), 0.01f));
            float x = bounds.x + bounds.width * float(i) / (count - 1);
            for (int side : {0, 1}) {
                float y = side ? bounds.Bottom() : bounds.y;
                corners[2 * i + side] = {
                    middle[i] + aside * (y - picture->pivot.y), {x, y}, picture == &body ? ribbon.color : White};
            }
            // Two triangles fill the gap to the next pair of corners; the last pair has none after
            // it.
            for (int n = 0; int corner : {0, 1, 3, 0, 3, 2})
                if (i + 1 < count) triangles[6 * i + n++] = 2 * i + corner;
        }
        painter.Mesh(*picture, corners, triangles);
    }
}
