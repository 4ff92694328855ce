#include "tools/sound/music/players.h"

#include "tools/sound/instruments/bodies.h"
#include "tools/sound/instruments/soundfont.h"
#include "tools/sound/signal/filter.h"

namespace {
double StartOf(const Score& score, const Voice& voice, const Note& note, double unevenness) {
    return std::max(0., score.SecondsAt(note.at) + voice.lag / 1000 + unevenness);
}

// In semitones, so long after the start of a note of this length.
double Bend(const Note& note, double time, double length, bool isSilk) {
    double bend = 0;
    if (note.Has('u')) bend -= (isSilk ? 2 : 1.2) * (1 - Ease((time - (isSilk ? .03 : 0)) / .13));
    if (note.Has('o')) bend += (isSilk ? 1 : .8) * (1 - Ease((time - .02) / .15));
    if (note.Has('k')) bend -= 1.6 * Ease((time - length + .16) / .2);
    if (note.Has('~')) {
        double depth = (isSilk ? .42 : .3) * Ease((time - (isSilk ? .12 : .3)) / .45);
        bend += depth * std::sin(tau * (4.6 + .5 * Ease(time / length)) * time);
    }
    return bend;
}

// Long tones swell a little and let go.
double Expression(const Note& note, double time, double length) {
    double level = .62 + .3 * note.force, way = time / length;
    if (length > .7) level += .1 * std::sin(pi * std::clamp(way, 0., 1.)) - .12 * Ease((way - .6) / .4);
    if (note.Has('~')) level *= 1 + .06 * Ease((time - .3) / .5) * std::sin(tau * 4.8 * time + 1);
    if (note.Has('k')) level *= 1 - .5 * Ease((time - length + .16) / .16);
    return level;
}

double SwellAt(const Score& score, const Voice& pad, double time) {
    for (size_t i = 1; i < pad.swells.size(); i++) {
        double from = score.SecondsAt(pad.swells[i - 1].at), to = score.SecondsAt(pad.swells[i].at);
        if (time >= from && time < to)
            return std::lerp(pad.swells[i - 1].force, pad.swells[i].force, (time - from) / (to - from));
    }
    return pad.swells.back().force;
}

struct KeyMove {
    double time;
    int key;
    double force = 0;            // 0 lets go
    const Note* note = nullptr;  // the one that begins; none for a grace
};

vector<KeyMove> KeyMoves(const Score& score, const Voice& voice, Chance& chance) {
    constexpr double graceSeconds = .085;
    bool isPad = voice.kind == Voice::Pad;
    vector<KeyMove> moves;
    for (const Note& note : voice.notes) {
        double start = StartOf(score, voice, note, chance.Around(isPad ? .02 : .007));
        bool isJoined = isPad || (note.phrase && !note.endsPhrase);
        double length = score.SecondsOf(note) * (note.Has('.') ? .45 : isJoined ? 1 : .9);
        if (isJoined) length += .025 - 1.6 * std::min(0., voice.lag) / 1000;  // slow starters lean on the tone before

        double graceStart = start - graceSeconds * note.graces.size();
        for (int key : note.graces) {
            moves.push_back({graceStart, key, note.force * .8});
            graceStart += graceSeconds;
            moves.push_back({graceStart + .015, key});
        }
        moves.push_back({start, note.key, note.force, &note});
        moves.push_back({start + length, note.key});
    }
    std::ranges::sort(moves, {}, [](auto& move) { return std::tuple(move.time, move.force, move.key); });
    return moves;
}

// Air beside the tone, strongest when a tone begins.
void AddBreath(Wave& wave, double gain, Chance& chance) {
    Filter air(3600, .6), soft(6500, .7);
    double quick = 0, slow = 0;
    for (float& sample : wave) {
        quick += (std::fabs(sample) - quick) * .003;
        slow += (quick - slow) * .0002;
        sample += gain * soft(air(chance.Around()).band).low * (quick + 2 * std::max(0., quick - slow));
    }
}
}

Wave PlayFont(const Score& score, const Voice& voice, double detune, Chance& chance) {
    FontInstrument instrument(voice.program);
    bool isPad = voice.kind == Voice::Pad;
    vector<KeyMove> moves = KeyMoves(score, voice, chance);
    std::map<int, int> fingers;  // on each key
    const KeyMove* latest = nullptr;
    double level = .6;
    Wave wave;
    for (auto move = moves.begin(); wave.size() < Samples(score.barLines.back() + 2.5); instrument.AppendBlock(wave)) {
        double time = wave.size() / sampleRate;
        for (; move != moves.end() && move->time <= time; move++) {
            fingers[move->key] += move->force ? 1 : -1;
            if (fingers[move->key] == (move->force ? 2 : 0)) instrument.Release(move->key);
            if (move->force) instrument.Press(move->key, isPad ? .6 : .25 + .75 * move->force);
            if (move->note) latest = &*move;
        }
        double bend = detune;
        if (isPad) {
            level += (SwellAt(score, voice, time) - level) * .004;
        } else if (latest) {
            double since = time - latest->time, length = score.SecondsOf(*latest->note);
            bend += Bend(*latest->note, since, length, false);
            level += (Expression(*latest->note, since, length) - level) * .08;
        }
        instrument.Bend(bend);
        instrument.Swell(level);
    }
    if (voice.breath) AddBreath(wave, FromDb(voice.breath), chance);
    return wave;
}

Wave PlaySilk(const Score& score, const Voice& voice, Chance& chance) {
    constexpr double graceSeconds = .075;
    Stereo sound;
    for (const Note& note : voice.notes) {
        double start = StartOf(score, voice, note, chance.Around(.008)), length = score.SecondsOf(note);
        double force = std::clamp(note.force * (1 + chance.Around(.07)), .1, 1.);
        double graceStart = start - graceSeconds * note.graces.size();
        for (int key : note.graces) {
            Pluck grace{double(key), force * .6, voice.ring * .4, voice.bright};
            sound.Add(grace.Play(chance), std::max(0., graceStart), grace.force);
            graceStart += graceSeconds;
        }
        Pluck pluck{double(note.key), force, voice.ring * (note.Has('.') ? .25 : 1), voice.bright,
                    [&](double time) { return Bend(note, time, length, true); }};
        sound.Add(pluck.Play(chance), start, force);
    }
    return sound.left;
}

Wave PlayDrums(const Score& score, const Voice& voice, Chance& chance) {
    Stereo sound;
    for (const Note& note : voice.notes) {
        double force = std::clamp(note.force * (1 + chance.Around(.12)), .08, 1.);
        Wave beat = Drum(char(note.key), force, chance);
        sound.Add(beat, StartOf(score, voice, note, chance.Around(.004)), force);
    }
    return sound.left;
}
