/*
 * Measures, fades and mixes samples, and makes repeatable random numbers. The methods of Stereo
 * treat both sides alike, because Size asks only the left one.
 */
#include "tools/sound/signal/wave.h"

size_t Samples(double seconds) {
    if (seconds < 0) throw std::runtime_error("a time is negative");
    return size_t(seconds * sampleRate);
}

float PeakOf(const Wave& wave) {
    float peak = 0;
    for (float sample : wave) peak = std::max(peak, std::fabs(sample));
    return peak;
}

void FadeIn(Wave& wave, double samples) {
    for (size_t i = 0; i < wave.size() && i < samples; i++) wave[i] *= Ease(i / samples);
}

void FadeOut(Wave& wave, double samples) {
    for (size_t i = 0; i < wave.size() && i < samples; i++) wave[wave.size() - 1 - i] *= Ease(i / samples);
}

Stereo Stereo::Part(size_t from, size_t to) const {
    to = std::min(to, Size());
    // With to already limited, a from past it gives an empty part instead of a reversed range.
    from = std::min(from, to);
    return {{left.begin() + from, left.begin() + to}, {right.begin() + from, right.begin() + to}};
}

void Stereo::Resize(size_t size) {
    left.resize(size);
    right.resize(size);
}

void Stereo::Scale(double gain) {
    for (Wave* side : {&left, &right})
        for (float& sample : *side) sample *= gain;
}

static void AddTo(Wave& sum, const Wave& wave, double seconds, double gain) {
    // seconds must not be negative, as start has no sign.
    size_t start = std::lround(seconds * sampleRate);
    sum.resize(std::max(sum.size(), start + wave.size()));
    for (size_t i = 0; i < wave.size(); i++) sum[start + i] += wave[i] * gain;
}

void Stereo::Add(const Wave& wave, double seconds, double gain, double pan) {
    pan = std::clamp(pan, -1., 1.);
    // The squares of the two pan factors add up to 2, so the power stays the same wherever the
    // sound sits; in the middle both are 1.
    AddTo(left, wave, seconds, gain * std::sqrt(1 - pan));
    AddTo(right, wave, seconds, gain * std::sqrt(1 + pan));
}

void Stereo::Add(const Stereo& other, double seconds, double gain) {
    AddTo(left, other.left, seconds, gain);
    AddTo(right, other.right, seconds, gain);
}

// A long tail wraps more than once: with size 100, sample 250 lands on 50. A size of 0 would leave
// nothing to wrap into.
void Stereo::CloseLoop(size_t size) {
    for (Wave* side : {&left, &right})
        for (size_t i = size; i < side->size(); i++) (*side)[i % size] += (*side)[i];
    Resize(size);
}

Chance::Chance(const string& name) {
    for (uint8_t letter : name) _state = (_state ^ letter) * 1099511628211u;
}

double Chance::Share() {
    _state ^= _state << 13;
    _state ^= _state >> 7;
    _state ^= _state << 17;
    // The upper 53 bits fit a double exactly, so the result stays below 1.
    return double(_state >> 11) * 0x1p-53;
}
