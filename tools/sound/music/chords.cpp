#include "tools/sound/music/chords.h"

#include <array>
#include <set>

#include "tools/sound/signal/pitch.h"

namespace {
const std::map<string, vector<int>> kinds = {
    {"", {0, 4, 7}},          {"m", {0, 3, 7}},           {"6", {0, 4, 7, 9}},     {"7", {0, 4, 7, 10}},
    {"m7", {0, 3, 7, 10}},    {"maj7", {0, 4, 7, 11}},    {"add9", {0, 4, 7, 2}},  {"madd9", {0, 3, 7, 2}},
    {"m9", {0, 3, 7, 10, 2}}, {"maj9", {0, 4, 7, 11, 2}}, {"69", {0, 4, 7, 9, 2}}, {"sus2", {0, 2, 7}},
    {"sus4", {0, 5, 7}},      {"7sus4", {0, 5, 7, 10}}};

// The bass after a slash is a reminder for the bass line, which is written out.
vector<int> TonesOf(const string& name) {
    bool isSharp = name[1] == '#';
    int root = ToneOf(name[0]) + isSharp;
    auto kind = kinds.find(name.substr(0, name.find('/')).substr(1 + isSharp));
    if (kind == kinds.end()) throw std::runtime_error("there is no chord " + name);
    vector<int> tones;
    for (int interval : kind->second) tones.push_back((root + interval) % 12);
    return tones;
}

using Grip = std::array<int, 3>;  // keys, rising

vector<Note*> EndingAt(Voice& pad, double step) {
    vector<Note*> notes;
    for (Note& note : pad.notes)
        if (std::fabs(note.End() - step) < instant) notes.push_back(&note);
    std::ranges::sort(notes, {}, &Note::key);
    return notes;
}

double Awkwardness(const Score& score, const Voice& pad, const Chord& chord, Grip grip, const vector<Note*>& before) {
    std::set<int> tones = {grip[0] % 12, grip[1] % 12, grip[2] % 12};
    double cost = 9. * (grip.size() - tones.size());
    if (!tones.contains(chord.tones[1])) cost += 7;                            // the third speaks
    if (chord.tones.size() > 3 && !tones.contains(chord.tones[3])) cost += 3;  // and the colour
    if (grip[1] - grip[0] < 3) cost += 5;                                      // room below
    for (int tone : tones) cost += 20 * tones.contains((tone + 1) % 12);       // semitones rub
    if (grip[2] - grip[0] > 14) cost += 4;
    for (const Note* held : before)
        if (held->length > 2 * score.bar && std::ranges::count(grip, held->key)) cost += 6;  // it wants to move
    for (size_t i = 0; i < grip.size(); i++)
        cost += before.empty() ? std::fabs(grip[i] - (pad.lowest + pad.highest) / 2.) / 2
                               : std::abs(grip[i] - before[i]->key);
    return cost;
}

vector<Grip> GripsOf(const Voice& pad, const Chord& chord) {
    vector<int> keys;
    for (int key = pad.lowest; key <= pad.highest; key++)
        if (chord.Holds(key)) keys.push_back(key);
    vector<Grip> grips;
    for (int low : keys)
        for (int middle : keys)
            for (int high : keys)
                if (low < middle && middle < high) grips.push_back({low, middle, high});
    if (grips.empty()) throw std::runtime_error("its range is too narrow for " + chord.name);
    return grips;
}
}

double ReadChords(Score& score, const string& text, double start) {
    for (const string& bar : Split(text, '|')) {
        vector<string> names = Split(bar, ' ');
        for (const string& name : names) {
            score.chords.push_back({start, double(score.bar) / names.size(), name, TonesOf(name)});
            start += score.chords.back().length;
        }
    }
    return start;
}

void LayPad(const Score& score, Voice& pad, double start) {
    for (const Chord& chord : score.chords) {
        if (chord.at < start - instant) continue;
        vector<Note*> before = EndingAt(pad, chord.at);
        auto awkwardness = [&](Grip grip) { return Awkwardness(score, pad, chord, grip, before); };
        vector<Note> fresh;
        for (int key : std::ranges::min(GripsOf(pad, chord), {}, awkwardness)) {
            auto held = std::ranges::find(before, key, &Note::key);
            if (held != before.end()) (*held)->length += chord.length;
            else fresh.push_back({chord.at, chord.length, key, .6});
        }
        pad.notes.insert(pad.notes.end(), fresh.begin(), fresh.end());
    }
}
