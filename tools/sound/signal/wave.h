#pragma once
// Waves, and the units in which they are described.
#include <algorithm>
#include <cmath>
#include <cstdint>
#include <functional>
#include <numbers>
#include <stdexcept>
#include <string>
#include <vector>

using std::string, std::vector;

constexpr double sampleRate = 44100, pi = std::numbers::pi, tau = 2 * pi;
using Wave = vector<float>;
using Curve = std::function<double(double seconds)>;

inline double FromDb(double decibels) { return std::pow(10, decibels / 20); }
inline double ToDb(double gain) { return 20 * std::log10(std::max(gain, 1e-9)); }
inline double Ease(double share) { return share <= 0 ? 0 : share >= 1 ? 1 : .5 - .5 * std::cos(share * pi); }

size_t Samples(double seconds);
float PeakOf(const Wave& wave);
void FadeIn(Wave& wave, double samples);
void FadeOut(Wave& wave, double samples);

struct Stereo {
    Wave left, right;

    size_t Size() const { return left.size(); }
    double Seconds() const { return Size() / sampleRate; }
    float LevelAt(size_t i) const { return std::max(std::fabs(left[i]), std::fabs(right[i])); }
    Stereo Part(size_t from, size_t to) const;

    void Resize(size_t size);
    void Scale(double gain);
    void Add(const Wave& wave, double seconds, double gain = 1, double pan = 0);
    void Add(const Stereo& other, double seconds = 0, double gain = 1);
    void CloseLoop(size_t size);  // what rings past the end is mixed into the beginning
};

// The same name gives the same numbers, so a sound is the same in every build.
class Chance {
public:
    explicit Chance(const string& name);
    double Share();                                                        // 0 to 1
    double Around(double width = 1) { return (2 * Share() - 1) * width; }  // -width to width

private:
    uint64_t _state = 1469598103934665603u * 0x9E3779B97F4A7C15u + 0x1234567;
};
