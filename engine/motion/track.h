#pragma once
#include "engine/base/enum.h"
#include "engine/base/geometry.h"

// What a row of a clip says at one time. A row with one value has it in the angle.
struct Cell {
    float angle = 0, x = 0, y = 0, width = 1, height = 1;

    Vec2 Move() const { return {x, y}; }
    static Cell Each(auto combine, const auto&... cells) {
        return {combine(cells.angle...), combine(cells.x...), combine(cells.y...), combine(cells.width...),
                combine(cells.height...)};
    }
    static Cell Between(const Cell& from, const Cell& to, float way) {
        return Each([=](float first, float last) { return first + (last - first) * way; }, from, to);
    }
};

// The keys of one row. Between them the value flows: it comes to rest where it turns back, and nowhere else.
class Track {
public:
    ENUM(Easing, flow, in, out, lin, hold);
    struct Key {
        float time;
        Cell cell;
        Easing easing = Easing::flow;  // of the way to it
        Cell slope{};
    };

    Track(vector<Key> keys, float length, std::optional<float> loop);  // throws when they are not in order
    Cell At(float time) const;
    const vector<Key>& Keys() const { return _keys; }

private:
    vector<Key> _keys;
};
