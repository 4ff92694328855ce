/*
 * Filters a sound, sums the power of both sides in overlapping moments, and takes from these the
 * loudest or a gated average. TruePeak stands apart: it works on the unfiltered samples and also
 * estimates the values between them.
 */
#include "tools/sound/signal/loudness.h"

#include <array>

namespace {
constexpr int samplesPerSlice = 441, slicesPerMoment = 40;

struct Biquad {
    double in0, in1, in2, out1, out2;
    double next = 0, afterNext = 0;

    double operator()(double sample) {
        double result = in0 * sample + next;
        // This needs the old afterNext, so it must come before the line that replaces it.
        next = in1 * sample - out1 * result + afterNext;
        afterNext = in2 * sample - out2 * result;
        return result;
    }
};

// The lower limit keeps silence finite, at about -120.7.
double Lufs(double power) { return -.691 + 10 * std::log10(std::max(power, 1e-12)); }

// The power of each moment, a slice apart.
vector<double> Moments(const Stereo& sound) {
    vector<double> moments(sound.Size() / samplesPerSlice + 1), slices(moments.size());
    for (const Wave& side : {AsHeard(sound.left), AsHeard(sound.right)})
        for (size_t i = 0; i < side.size(); i++) slices[i / samplesPerSlice] += double(side[i]) * side[i];
    // Moments near the end run out of slices but are still divided by all 40, so they read
    // quieter.
    for (size_t i = 0; i < slices.size(); i++)
        for (size_t n = i; n < std::min(slices.size(), i + slicesPerMoment); n++)
            moments[i] += slices[n] / (samplesPerSlice * slicesPerMoment);
    return moments;
}
}

// The standard's shelf and high-pass, for 44.1 kHz.
Wave AsHeard(const Wave& wave) {
    Biquad head{1.530841230050348, -2.650979995154730, 1.169079079921587, -1.663655113256020, .712595428073225};
    Biquad rumble{1, -2, 1, -1.989169673629796, .989199035787039};
    Wave heard = wave;
    for (float& sample : heard) sample = rumble(head(sample));
    return heard;
}

double LoudestMoment(const Stereo& sound) { return Lufs(std::ranges::max(Moments(sound))); }

double WholeLoudness(const Stereo& sound) {
    auto meanAbove = [moments = Moments(sound)](double gate) {
        double sum = 0, count = 0;
        for (double power : moments) {
            if (Lufs(power) <= gate) continue;
            sum += power;
            count++;
        }
        return Lufs(count ? sum / count : 0);
    };
    // The first pass drops near silence, the second whatever lies 10 or more below the first
    // result: a mean of -20 sets the gate at -30. In silence nothing passes, the gate stays at -70
    // and the result is about -120.7.
    return meanAbove(std::max(-70., meanAbove(-70) - 10));
}

double TruePeak(const Stereo& sound) {
    constexpr int taps = 24, middle = 11;
    std::array<std::array<double, taps>, 3> quarters;
    for (int quarter = 0; quarter < 3; quarter++)
        for (int tap = 0; tap < taps; tap++) {
            // The rows stand for points 1/4, 1/2 and 3/4 of the way from sample 11 to sample 12,
            // so the angle is never 0 and can divide.
            double angle = pi * (tap - middle - (quarter + 1) / 4.);
            quarters[quarter][tap] = std::sin(angle) / angle * (.5 + .5 * std::cos(angle / 12.5));
        }

    double peak = std::max(PeakOf(sound.left), PeakOf(sound.right));
    for (const Wave* side : {&sound.left, &sound.right})
        for (size_t i = 0; i + taps < side->size(); i++) {
            // Only places near the peak so far are worth the 72 multiplications.
            if (std::fabs((*side)[i + middle]) < peak * .6) continue;
            for (auto& weights : quarters) {
                double between = 0;
                for (int tap = 0; tap < taps; tap++) between += (*side)[i + tap] * weights[tap];
                peak = std::max(peak, std::fabs(between));
            }
        }
    return peak;
}
