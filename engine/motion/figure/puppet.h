#pragma once
#include "engine/motion/figure/cloth.h"
#include "engine/motion/figure/move.h"
#include "engine/motion/figure/trail.h"

// All of a figure that is only there to be seen. The frames merely note what happens; a pose is made when
// somebody asks, and follows from those notes alone. Only hair and cloth remember having been drawn.
class Puppet {
public:
    struct Tint {
        Color body, face;
    };

    Outfit outfit;

    void Begin(const BoundClip& move, double time);
    void Forget();  // all but what it wears
    void Tick(float seconds, float rate, float stride, Vec2 origin);
    void Pass(double from, double to);
    void PlayOnTop(const BoundClip& move);
    float GroundSpeed() const { return _acting.Now().GroundSpeed(outfit.rides) * outfit.armor->size; }

    Pose PoseNow() const;
    Rect Frame() const;  // the room that it needs in its stance
    void Draw(const Painter& painter, const Tint& tint, bool hasShadow);

private:
    struct Burst {
        BoundClip::Burst what;
        Acting acting;  // as it was then
        double birth;
        Vec2 origin;
        unsigned seed;
        std::optional<Vec2> place;
    };

    Pose PoseOf(const Acting& acting, double time) const;
    void CatchUp(const Pose& pose);
    Outfit::Parts Shown() const;
    void DrawBody(const Painter& painter, const Pose& pose, const Outfit::Parts& shown, const Tint& tint) const;
    void DrawBowString(const Painter& painter, const Pose& pose) const;
    void DrawShadow(const Painter& painter, const Pose& pose) const;
    void DrawTrails(const Painter& painter);
    void DrawBursts(const Painter& painter, bool under);

    Acting _acting;
    double _clock = 0, _drawn = -INFINITY;  // seconds, whatever the speed
    float _rate = 1;
    Vec2 _origin;  // in the world
    const BoundClip* _top = nullptr;
    double _topBegin = 0;
    vector<Burst> _bursts;
    unsigned _burstCount = 0;
    Cloth _cloth;
    Trail _trail;
    const Clip::Trail* _traced = nullptr;
};
