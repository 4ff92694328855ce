#pragma once
#include "engine/motion/effect.h"
#include "engine/world/renderer.h"

// Plays a recipe of content/effects/, in the world or on a canvas: whenever its object appears, unless playing=false.
//     Particles _particleSystem effect=hit
// Play, Stop and IsAlive take in the particles of the visible objects below it.
class Particles : public Renderer {
public:
    bool playsWhenShown = true;
    bool isRealTime = false;  // also while the game stands still

    void SetEffect(const Effect& effect);
    void Play();  // from the beginning; one that streams without end runs on
    void Stop();  // no new ones: those in the air live on
    void Clear();
    bool IsAlive() const;

    // For all lines of its recipe. Each particle draws its own size and colour from between the two.
    void SetRate(float perSecond);
    void SetSize(float from, float to);
    void SetColor(Color from, Color to);

    void Draw(const Painter& painter) const override;

protected:
    void Bind(Binder& bind) override;

private:
    struct Step {
        float age;
        Vec2 place;  // in the world
    };
    void Enabled() override;
    void AfterUpdate() override;
    void Disabled() override { _isPlaying = false; }
    void Begin();
    double Now() const;
    float Age() const { return float(Now() - _birth); }
    Vec2 PlaceAt(float age) const;

    Effect _effect;  // a copy of its own
    bool _isPlaying = false, _leavesBehind = false;
    double _birth = 0;
    float _stop = INFINITY;  // its age when it was stopped
    unsigned _seed = 0;
    vector<Step> _way;  // where it has been, for what it leaves behind
};
