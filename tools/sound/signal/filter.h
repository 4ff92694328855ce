#pragma once
#include "tools/sound/signal/wave.h"

// Splits a wave into what lies below, around and above a frequency, which may move while it runs.
class Filter {
public:
    struct Parts {
        double low, band, high;
    };

    Filter(double hertz, double narrowness) : _damping(1 / narrowness) { Tune(hertz); }

    void Tune(double hertz) {
        _slope = std::tan(pi * std::clamp(hertz, 10., sampleRate * .45) / sampleRate);
        _feedback = 1 / (1 + _slope * (_slope + _damping));
    }

    Parts operator()(double sample) {
        double band = _feedback * (_band + _slope * (sample - _low)), low = _low + _slope * band;
        _band = 2 * band - _band;
        _low = 2 * low - _low;
        return {low, _damping * band, sample - _damping * band - low};
    }

private:
    double _damping, _slope = 0, _feedback = 0, _band = 0, _low = 0;
};

// An edge of 0 leaves that side open.
inline void KeepBetween(Wave& wave, double lowest, double highest) {
    Filter roof(highest, .7), floor(lowest, .7);
    for (float& sample : wave) {
        if (highest) sample = roof(sample).low;
        if (lowest) sample = floor(sample).high;
    }
}
