#include "tools/sound/instruments/bodies.h"

#include <map>

#include "tools/sound/signal/filter.h"
#include "tools/sound/signal/pitch.h"

namespace {
struct Partial {
    double ratio, level;
    double seconds;  // until it has lost 60 dB
};

// For a pitch of 1 and a ring of one second.
const std::map<string, vector<Partial>> materials = {
    {"wood", {{1, 1, 1}, {2.41, .42, .55}, {3.87, .2, .35}, {5.2, .1, .25}}},
    {"bar", {{1, 1, 1}, {3.98, .2, .35}, {9.3, .05, .15}}},
    {"bamboo", {{1, 1, 1}, {1.51, .3, .7}, {2.72, .35, .5}, {4.6, .15, .3}}},
    {"skin", {{1, 1, 1}, {1.52, .55, .7}, {1.99, .4, .55}, {2.44, .28, .45}, {2.9, .2, .35}, {3.5, .12, .3}}},
    {"stone", {{1, 1, 1}, {1.502, .25, .7}, {2.76, .3, .45}, {4.1, .12, .3}, {5.4, .08, .2}}},
    {"bowl", {{1, 1, 1}, {1.004, .5, 1.1}, {2.71, .4, .6}, {2.722, .2, .6}, {5.12, .14, .35}, {8.1, .04, .2}}},
    // clang-format off
    {"blade", {{1, .7, 1}, {1.013, .4, .9}, {1.83, .6, .8}, {2.756, .7, .7}, {3.31, .35, .5}, {4.62, .3, .4},
               {5.404, .25, .35}, {7.1, .12, .25}}},
    {"gong", {{1, 1, 1}, {1.012, .6, .9}, {1.48, .5, .8}, {2.03, .45, .7}, {2.51, .35, .5}, {3.04, .25, .4},
              {3.9, .15, .3}, {5.1, .1, .2}}},
    // clang-format on
};

// The noise of the hand or the stick.
struct Brush {
    double hertz, narrowness, seconds, level;
};

struct DrumKind {
    const char* material;
    double hertz, drop, seconds, hardness;  // drop: how much higher it starts
    Brush brush;
};

const std::map<char, DrumKind> drums = {
    {'o', {"skin", 98, .18, .5, .25, {750, .7, .05, .8}}},      // low head, by hand
    {'t', {"skin", 294, .06, .16, .7, {2200, .6, .045, 1.6}}},  // high head, by stick
    {'i', {"skin", 330, .04, .1, .5, {2400, .6, .035, 1.2}}},   // its light bounce
    {'B', {"skin", 66, .25, .9, .2, {260, .8, .07, .3}}},       // barrel drum
    {'w', {"wood", 740, 0, .09, .3}},                           // wood block
    {'k', {"bamboo", 1050, 0, .06, .3}},                        // clapper
    {'s', {.brush = {5200, .8, .08, .5}}},                      // grains in a gourd
    {'g', {"gong", 147, -.02, 4.2, .12}},                       // gong, felt mallet
    {'c', {"stone", 1174.7, 0, 1.1, .2}},                       // stone chime
};

// Each partial is a point that turns and shrinks.
void Ring(Wave& wave, const vector<Partial>& partials, const Curve& hertz) {
    constexpr size_t step = 32;
    vector<double> pitches(wave.size() / step + 1);
    for (size_t i = 0; i < pitches.size(); i++) pitches[i] = hertz(i * step / sampleRate);
    for (const Partial& partial : partials) {
        double kept = FromDb(-60 / (partial.seconds * sampleRate)), x = partial.level, y = 0;
        size_t end = std::min(wave.size(), Samples(partial.seconds * 1.3));
        for (size_t i = 0; i < end && pitches[i / step] * partial.ratio <= 14000;) {
            double angle = tau * pitches[i / step] * partial.ratio / sampleRate;
            double cosine = kept * std::cos(angle), sine = kept * std::sin(angle);
            for (size_t stop = std::min(end, i + step); i < stop; i++) {
                wave[i] += y;
                std::tie(x, y) = std::pair(x * cosine - y * sine, x * sine + y * cosine);
            }
        }
    }
}

void Add(Wave& wave, const Brush& brush, Chance& chance) {
    Filter filter(brush.hertz, brush.narrowness);
    size_t length = Samples(brush.seconds);
    wave.resize(std::max(wave.size(), length));
    for (size_t i = 0; i < length; i++)
        wave[i] += filter(chance.Around()).band * brush.level * Ease(i / 50.) * FromDb(-60. * i / length);
}

double BodyGain(double hertz) {
    struct Resonance {
        double hertz, width, decibels;
    };
    double decibels = 0;
    for (auto each : {Resonance{205, 60, 2.5}, {410, 110, 3}, {760, 190, 2}, {1500, 500, -3}})
        decibels += each.decibels / (1 + std::pow((hertz - each.hertz) / each.width, 2));
    return FromDb(decibels);
}
}

Wave Strike(const string& material, const Curve& hertz, double seconds, double hardness, Chance& chance) {
    if (!materials.contains(material)) throw std::runtime_error("there is no material " + material);
    vector<Partial> partials = materials.at(material);
    for (Partial& partial : partials) {
        partial.level *= std::exp(-(partial.ratio - 1) * (1 - hardness) * .9) * (1 + chance.Around(.12));
        if (partial.ratio != 1) partial.ratio *= 1 + chance.Around(.002);
        partial.seconds *= seconds;
    }
    Wave wave(Samples(seconds * 1.2) + 64);
    Ring(wave, partials, hertz);
    return wave;
}

Wave Pluck::Play(Chance& chance) const {
    double base = HertzOf(key), seconds = std::clamp(2.7 * std::pow(220 / base, .4), .5, 4.5) * ring;
    double shine = (1000 + 3200 * force + 1.2 * base) * brightness, fingerPlace = .15 + chance.Around(.012);
    vector<Partial> partials;
    for (int n = 1; n <= 30 && base * n < 12000; n++) {
        double hertz = base * n, stiffRatio = n * (1 + 2e-5 * n * n);
        double level = (std::fabs(std::sin(pi * n * fingerPlace)) + .06) / std::pow(n, .9);
        level *= BodyGain(hertz) * (1 + chance.Around(.06)) / (1 + std::pow(hertz / shine, 1.7));
        double fall = seconds / (1 + .16 * (n - 1) + std::pow(hertz / 5200, 2));
        // A string swings in two planes; one of them fades sooner.
        partials.push_back({stiffRatio, level * .68, fall * .6});
        partials.push_back({stiffRatio * 1.0005, level * .32, fall * 1.25});
    }
    Wave wave(Samples(seconds * 1.4) + 64);
    Ring(wave, partials, [&](double time) { return HertzOf(key + bend(time) + .07 * force * std::exp(-time / .05)); });
    Ring(wave, {{1, .16 * force, .12}, {1.93, .1 * force, .08}}, [](double) { return 104.; });  // the body answers
    Add(wave, {2100, .7, .03, .22 * force}, chance);
    FadeIn(wave, 80);
    return wave;
}

Wave Drum(char sign, double force, Chance& chance) {
    if (!drums.contains(sign)) throw std::runtime_error(string("there is no drum ") + sign);
    const DrumKind& drum = drums.at(sign);
    Wave wave;
    if (drum.material) {
        double hertz = drum.hertz * (1 + chance.Around(.012));
        auto sinking = [&](double time) { return hertz * (1 + drum.drop * std::exp(-time / .03)); };
        wave = Strike(drum.material, sinking, drum.seconds, drum.hardness * (.5 + .5 * force), chance);
    }
    if (drum.brush.level) Add(wave, drum.brush, chance);
    for (float& sample : wave) sample *= force;
    FadeIn(wave, 40);
    return wave;
}
