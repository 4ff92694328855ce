#include "engine/motion/track.h"

// A loop goes on with its own keys.
static vector<Track::Key> Looped(const vector<Track::Key>& keys, float length, float loop) {
    vector<Track::Key> all;
    auto repeat = [&](float later) {
        for (Track::Key key : keys) {
            if (key.time < loop) continue;
            key.time += later;
            constexpr float slack = 1e-4f;
            if (key.time < keys.front().time - slack || key.time > keys.back().time + slack) all.push_back(key);
        }
    };
    if (loop == 0) repeat(-length);
    all.insert(all.end(), keys.begin(), keys.end());
    repeat(length - loop);
    return all;
}

Track::Track(vector<Key> keys, float length, std::optional<float> loop) {
    if (keys.empty()) throw std::runtime_error("the row has no key");
    _keys = loop ? Looped(keys, length, *loop) : std::move(keys);
    for (size_t i = 1; i < _keys.size(); ++i)
        if (_keys[i].time <= _keys[i - 1].time) throw std::runtime_error("its keys do not follow each other in time");

    _keys.front().slope = _keys.back().slope = {0, 0, 0, 0, 0};
    for (size_t i = 1; i + 1 < _keys.size(); ++i) {
        Key &before = _keys[i - 1], &key = _keys[i], &after = _keys[i + 1];
        auto slope = [&](float a, float b, float c) {
            float in = (b - a) / (key.time - before.time), out = (c - b) / (after.time - key.time);
            return in * out > 0 ? 2 * in * out / (in + out) : 0;
        };
        key.slope = Cell::Each(slope, before.cell, key.cell, after.cell);
    }
}

Cell Track::At(float time) const {
    auto next = std::ranges::find_if(_keys, [=](const Key& key) { return key.time > time; });
    if (next == _keys.begin()) return next->cell;
    const Key& from = next[-1];
    if (next == _keys.end() || next->easing == Easing::hold) return from.cell;

    float span = next->time - from.time, u = (time - from.time) / span, left = 1 - u;
    if (next->easing == Easing::flow) {
        float way = u * u * (3 - 2 * u), leaving = span * u * left * left, arriving = span * u * u * left;
        return Cell::Each([=](float a, float b, float m, float n) {
            return Lerp(a, b, way) + m * leaving - n * arriving;
        }, from.cell, next->cell, from.slope, next->slope);
    }
    if (next->easing == Easing::in) u = std::pow(u, 2.2f);
    if (next->easing == Easing::out) u = 1 - left * left * std::sqrt(left);
    return Cell::Each([=](float a, float b) { return Lerp(a, b, u); }, from.cell, next->cell);
}
