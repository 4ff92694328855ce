#pragma once
#include "engine/motion/playback.h"
#include "engine/scene/type.h"

// Moves the objects below its own by clips of content/clips/. A state bears the name of its file, or the one before
// the colon. The first plays whenever the object appears, unless playing=false.
//     + Animator animator clips=Play:skills/meteor,skills/fade
class Animator : public Component, public Playback {
public:
    bool playsWhenShown = true;

    Animator() : Playback(_own) {}
    void AddState(string_view name, const Clip& clip);  // throws when a row names nothing that is there; stops it

protected:
    void Bind(Binder& bind) override;

private:
    ENUM(Property, place, alpha, color, sprite, active);
    struct Target {
        Ref<Object> object;
        Property property;
        Color* color;
        Sprite* sprite;
        Vec3 position, scale;  // at rest
        float rotation;
    };
    struct Targets {
        vector<Target> ofRows, ofSwaps;
    };

    void Enabled() override;
    void Update() override { Advance(Delta() * Rate()); }
    void Disabled() override { Stop(); }
    string Name() const override { return object.name; }
    void Began() override;
    void Passed(double from, double to) override;
    Target TargetOf(const Clip& clip, string_view row, int line, bool isSwap) const;
    void Show(const Clip& clip) const;
    static void Set(const Target& target, const string& text);

    Controller _own;
    Map<const Clip*, Targets> _targets;
};
