#pragma once
#include <array>

#include "tools/sound/catalogue.h"

// A track as players get it, read back from its file. Levels in dB, times in seconds.
struct Measured {
    const Track* track;
    Stereo sound;
    double peak, loudness;
    double phone;                   // what a small loudspeaker takes away
    double centre, strongest;       // Hz
    double bite;                    // the share of 2.5 to 7 kHz
    std::array<double, 18> colour;  // the shares of bands half an octave wide
    double attack, silenceBefore, silenceAfter;
    double seam;  // the jump from its end to its beginning, in usual steps between samples

    Measured(const Track& track, const fs::path& folder);
    double Over(const Measured& music) const;        // how far its strongest band stands out
    double DistanceTo(const Measured& other) const;  // under 1.5 they are hard to tell apart

private:
    void MeasureSpectrum();
    void MeasureShape();
};

const Measured& Named(const vector<Measured>& all, const string& name);
