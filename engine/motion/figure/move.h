#pragma once
#include "engine/motion/clip.h"
#include "engine/motion/effect.h"
#include "engine/motion/figure/skeleton.h"

// A clip, bound to the skeleton.
struct BoundClip {
    struct Burst {
        const Effect* effect;
        int row;  // where
    };

    const Clip& clip;
    vector<int> rows;        // one for each of the clip's
    vector<Burst> bursts;    // for each of its effects
    vector<Ribbon> ribbons;  // for each of its trails
    const BoundClip* horse = nullptr;
    float groundSpeed = 0;  // units a second at which its feet hold
    bool drawsBow = false;

    explicit BoundClip(const Clip& clip);  // throws, naming file and line
    static const BoundClip& Of(const Clip& clip);
    void Lay(double seconds, Rows& cells, float much = 1) const;  // a row replaces, a row with + is added
};

// What a figure is doing, and what it did just before: all that its pose follows from.
class Acting {
public:
    struct Take {
        const BoundClip* move = nullptr;
        double begin = 0, time = 0;  // in its clip
        float stride = 1;            // of a run

        const BoundClip* Horse(bool rides) const { return rides ? move->horse : nullptr; }
        float GroundSpeed(bool rides) const { return (Horse(rides) ? move->horse : move)->groundSpeed; }
    };

    void Begin(const BoundClip& move, double time);
    Take& Now() { return _takes[0]; }
    const Take& Now() const { return _takes[0]; }
    Rows RowsAt(double time, const Rows& stance, bool rides) const { return RowsOf(0, time, stance, rides); }

private:
    Rows RowsOf(size_t take, double time, const Rows& stance, bool rides) const;
    std::array<Take, 3> _takes;  // the latest first
};
