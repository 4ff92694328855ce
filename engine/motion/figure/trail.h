#pragma once
#include "engine/draw/painter.h"
#include "engine/motion/effect.h"

// The way of a blade: it begins thin, is widest behind the blade, and is eaten up from its beginning.
class Trail {
public:
    static constexpr float step = 1.f / 240;  // of the clip: a blow is over within three frames

    void Clear() { _way.clear(); }
    size_t Steps() const { return _way.size(); }
    void Add(Vec2 hilt, Vec2 edge, Vec2 beyond);
    void Draw(const Painter& painter, const Ribbon& ribbon, float left) const;  // left: 1 to 0 of its life

private:
    Vec2 Behind(float far) const;

    struct Step {
        Vec2 place;
        float far;  // from the first
    };
    vector<Step> _way;
    Vec2 _hilt, _beyond;  // of the last
};
