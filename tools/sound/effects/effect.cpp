#include "tools/sound/effects/effect.h"

#include "tools/sound/effects/layer.h"
#include "tools/sound/signal/loudness.h"
#include "tools/sound/signal/room.h"

namespace {
constexpr Room smallRoom{.seconds = .7, .size = .45, .brightest = 3800};
constexpr double echoGain = std::numbers::sqrt2, highestPeak = -1.5;

void AddLayer(const Layer& layer, Stereo& direct, Stereo& intoRoom, Chance& chance) {
    double beat = layer.Seconds("at", 0), every = layer.Seconds("every", .08);
    for (int stroke = 0; stroke < layer.Get("times", 1); stroke++) {
        Wave wave = PlayLayer(layer, stroke * layer.Get("step", 0), chance);
        double gain = FromDb(layer.Get("gain", 0) + stroke * layer.Get("fade", 0)) / std::max(PeakOf(wave), 1e-6f);
        double start = std::max(0., beat + (stroke ? chance.Around(layer.Seconds("scatter", 0)) : 0));
        double pan = layer.Get("pan", 0) + chance.Around(layer.Get("wide", 0));
        direct.Add(wave, start, gain, pan);
        if (layer.Has("room")) intoRoom.Add(wave, start, gain * FromDb(layer.Get("room", 0)), pan);
        beat += every;
        every *= layer.Get("slow", 1);
    }
}

Stereo WithoutSilence(const Stereo& sound) {
    double audible = std::max(PeakOf(sound.left), PeakOf(sound.right)) * .006;
    size_t start = 0, end = sound.Size();
    while (start < end && sound.LevelAt(start) < audible) start++;
    while (end > start && sound.LevelAt(end - 1) < audible) end--;
    size_t lead = std::min(start, Samples(.001));
    Stereo part = sound.Part(start - lead, end);
    for (Wave* side : {&part.left, &part.right}) {
        FadeIn(*side, lead);
        FadeOut(*side, std::min(part.Size() / 3, Samples(.06)));
    }
    return part;
}
}

Stereo MakeEffect(const Recipe& recipe) {
    if (recipe.layers.empty()) throw std::runtime_error("it has no layers");
    Stereo sound, intoRoom;
    Chance chance(recipe.family + std::to_string(recipe.variation));
    for (const Layer& layer : recipe.layers) At(layer.place, [&] { AddLayer(layer, sound, intoRoom, chance); });
    if (intoRoom.Size()) sound.Add(smallRoom.EchoOf(intoRoom), 0, echoGain);

    if (size_t loop = Samples(recipe.loopSeconds)) sound.CloseLoop(loop);
    else sound = WithoutSilence(sound);
    sound.Scale(std::min(FromDb(recipe.loudness - LoudestMoment(sound)), FromDb(highestPeak) / TruePeak(sound)));
    return sound;
}
