#pragma once
// What is struck or plucked: sums of partials that fade, each at its own pace.
#include "tools/sound/signal/wave.h"

// hardness, from 0 (felt) to 1 (steel): how much of the upper partials the blow wakes.
Wave Strike(const string& material, const Curve& hertz, double seconds, double hardness, Chance& chance);

// A silk string over a paulownia body.
struct Pluck {
    double key, force;
    double ring = 1, brightness = 1;         // against the usual
    Curve bend = [](double) { return 0.; };  // in semitones

    Wave Play(Chance& chance) const;
};

Wave Drum(char sign, double force, Chance& chance);  // by its sign in a score
