#include "tools/sound/music/band.h"

#include <future>

#include "tools/sound/music/players.h"
#include "tools/sound/signal/filter.h"
#include "tools/sound/signal/loudness.h"

static Stereo PlayVoice(const Score& score, const Voice& voice) {
    Stereo sound;
    Chance chance(voice.name);
    auto place = [&](Wave wave, double aside = 0) {
        KeepBetween(wave, voice.above, voice.below);
        sound.Add(wave, 0, 1, voice.pan + aside);
    };
    switch (voice.kind) {
        case Voice::Font: place(PlayFont(score, voice, 0, chance)); break;
        case Voice::Drum: place(PlayDrums(score, voice, chance)); break;
        case Voice::String:
        case Voice::Tab: place(PlaySilk(score, voice, chance)); break;
        case Voice::Pad:  // two desks, a little out of tune with each other
            for (int side : {-1, 1}) place(PlayFont(score, voice, side * .05, chance), side * .6);
    }
    sound.Scale(FromDb(score.loudness + voice.level - WholeLoudness(sound)));
    return sound;
}

// Recorded players and a wooden hall sound veiled together.
static void LiftVeil(Wave& wave) {
    Filter air(2400, .9);
    for (float& sample : wave) sample += .8f * air(sample).high;
}

Stereo Perform(const Score& score) {
    vector<std::pair<const Voice*, std::future<Stereo>>> playing;
    for (const Voice& voice : score.voices)
        if (!voice.notes.empty())
            playing.emplace_back(&voice, std::async(std::launch::async, [&] { return PlayVoice(score, voice); }));

    Stereo mix, intoHall;
    for (auto& [voice, played] : playing) {
        Stereo sound = At(voice->name, [&] { return played.get(); });
        mix.Add(sound);
        intoHall.Add(sound, 0, FromDb(voice->room));
    }
    mix.Add(score.hall.EchoOf(intoHall));
    for (Wave* side : {&mix.left, &mix.right}) LiftVeil(*side);
    mix.CloseLoop(Samples(score.barLines.back()));
    mix.Scale(FromDb(score.loudness - WholeLoudness(mix)));
    return mix;
}
