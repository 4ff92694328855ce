#include "tools/sound/effects/layer.h"

#include "tools/sound/instruments/bodies.h"
#include "tools/sound/instruments/soundfont.h"
#include "tools/sound/signal/filter.h"
#include "tools/sound/signal/pitch.h"

namespace {
struct Envelope {
    double rise, hold, fall;

    explicit Envelope(const Layer& layer)
        : rise(layer.Seconds("rise", .002)), hold(layer.Seconds("hold", 0)), fall(layer.Seconds("fall", .15)) {}

    size_t Size() const { return Samples(rise + hold + fall); }
    Wave Shape(Wave wave) const {
        FadeIn(wave, rise * sampleRate);
        for (size_t i = Samples(rise + hold); i < wave.size(); i++) {
            double fallen = (i / sampleRate - rise - hold) / fall;
            wave[i] *= FromDb(-52 * fallen) * (1 - Ease((fallen - .8) * 5));
        }
        return wave;
    }
};

// 600>2400>900: evenly spread over the time, then constant.
Curve Glide(const string& text, double seconds, double semitonesHigher) {
    vector<double> stations;
    for (const string& word : Split(text, '>')) {
        double hertz = std::isdigit(word[0]) ? NumberOf(word) : HertzOf(KeyNamed(word));
        stations.push_back(hertz * std::exp2(semitonesHigher / 12));
    }
    if (stations.empty() || std::ranges::min(stations) <= 0) throw std::runtime_error("'" + text + "' is no pitch");
    return [=](double time) {
        double way = std::clamp(time / seconds, 0., 1.) * (stations.size() - 1);
        size_t from = size_t(way), to = std::min(from + 1, stations.size() - 1);
        return stations[from] * std::pow(stations[to] / stations[from], Ease(way - from));
    };
}

Wave Tone(const Layer& layer, const Curve& hertz, const Envelope& envelope) {
    vector<double> levels;
    for (auto& word : Split(layer.Has("with") ? layer.options.at("with") : "1", ',')) levels.push_back(NumberOf(word));
    Wave wave(envelope.Size());
    double turns = 0;
    for (size_t i = 0; i < wave.size(); i++) {
        turns += hertz(i / sampleRate) / sampleRate;
        for (size_t n = 0; n < levels.size(); n++) wave[i] += levels[n] * std::sin(tau * turns * (n + 1));
    }
    return wave;
}

Wave Noise(const Layer& layer, const Curve& hertz, const Envelope& envelope, Chance& chance) {
    Wave wave(envelope.Size());
    Filter first(hertz(0), layer.Get("q", .8)), second = first;
    for (size_t i = 0; i < wave.size(); i++) {
        if (i % 16 == 0)
            for (Filter* filter : {&first, &second}) filter->Tune(hertz(i / sampleRate));
        wave[i] = second(first(chance.Around()).band).band;
    }
    return wave;
}

Wave FontNote(const Layer& layer, const Curve& hertz, const Envelope& envelope) {
    FontInstrument instrument(int(NumberOf(layer.instrument)));
    int key = std::lround(KeyOf(hertz(0)));
    Wave wave;
    auto playUntil = [&](size_t size) {
        while (wave.size() < size) {
            instrument.Bend(KeyOf(hertz(wave.size() / sampleRate)) - key);
            instrument.AppendBlock(wave);
        }
    };
    instrument.Press(key, layer.Get("force", .6));
    playUntil(Samples(envelope.rise + envelope.hold));
    instrument.Release(key);
    playUntil(envelope.Size());
    return wave;
}

Wave Source(const Layer& layer, double semitonesHigher, Chance& chance) {
    Envelope envelope(layer);
    bool rings = layer.kind == "strike" || layer.kind == "string";
    double glideSeconds = layer.Seconds("over", rings ? .12 : envelope.rise + envelope.hold + envelope.fall / 2);
    Curve hertz = Glide(layer.pitch, glideSeconds, semitonesHigher);

    if (layer.kind == "tone") return envelope.Shape(Tone(layer, hertz, envelope));
    if (layer.kind == "noise") return envelope.Shape(Noise(layer, hertz, envelope, chance));
    if (layer.kind == "font") return envelope.Shape(FontNote(layer, hertz, envelope));
    if (layer.kind == "string") {
        double key = KeyOf(hertz(0));
        auto bend = [&](double time) { return KeyOf(hertz(time)) - key; };
        return Pluck{key, layer.Get("force", .6), layer.Get("ring", 1), layer.Get("bright", 1), bend}.Play(chance);
    }
    if (layer.kind != "strike") throw std::runtime_error("there is no kind of layer " + layer.kind);
    Wave wave = Strike(layer.instrument, hertz, layer.Seconds("ring", .2), layer.Get("hard", .3), chance);
    FadeIn(wave, envelope.rise * sampleRate);
    return wave;
}

// Uneven trembling, as of flames or wings.
void Flutter(Wave& wave, double depth, double perSecond, Chance& chance) {
    double from = 1, to = 1, way = 1;
    for (float& sample : wave) {
        way += perSecond / sampleRate;
        if (way >= 1) {
            way -= 1;
            from = to;
            to = 1 - depth * chance.Share();
        }
        sample *= std::lerp(from, to, Ease(way));
    }
}
}

Wave PlayLayer(const Layer& layer, double semitonesHigher, Chance& chance) {
    Wave wave = Source(layer, semitonesHigher, chance);
    if (layer.Has("flutter")) Flutter(wave, layer.Get("flutter", 0), layer.Get("rate", 12), chance);
    KeepBetween(wave, layer.Get("above", 0), layer.Get("below", 0));
    return wave;
}
