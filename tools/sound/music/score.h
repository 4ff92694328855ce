#pragma once
// A piece of music with every note in its place. Times are steps (eighths) from its beginning.
#include <map>

#include "tools/sound/files/text.h"
#include "tools/sound/signal/room.h"

constexpr double instant = 1e-6;  // times that differ by less are the same

struct Note {
    double at, length;
    int key;  // of a drum: its sign
    double force;
    string ornaments;
    vector<int> graces;
    int phrase = 0;  // 0 when it stands alone
    bool endsPhrase = false;

    double End() const { return at + length; }
    bool Has(char ornament) const { return ornaments.find(ornament) != string::npos; }
};

struct Voice {
    enum Kind { Font, String, Tab, Pad, Drum };
    struct Swell {
        double at, force;
    };

    string name;
    Kind kind;
    int program = 0, lowest = 0, highest = 127;
    double level = 0, pan = 0, room = -12, below = 0, above = 0, bright = 1, ring = 1, lag = 0, breath = 0;
    vector<Note> notes;
    vector<Swell> swells;  // of a pad

    bool IsMelody() const { return kind == Font || kind == String; }
};

struct Chord {
    double at, length;
    string name;
    vector<int> tones;  // 0 to 11, the root first

    bool Holds(int key) const { return std::ranges::count(tones, key % 12); }
};

struct Score {
    struct Part {
        string name;
        double seconds;  // where it begins
    };

    double tempo = 80, loudness = -20;
    int bar = 8, beat = 2;  // in steps
    Room hall{.seconds = 1.6, .size = 1, .brightest = 5200};
    std::map<char, int> signature;  // semitones, by letter
    vector<Voice> voices;
    vector<Chord> chords;
    vector<Part> parts;
    vector<double> barLines = {0};  // in seconds

    int Bars() const { return int(barLines.size()) - 1; }
    double Steps() const { return Bars() * bar; }
    double SecondsAt(double step) const;
    double SecondsOf(const Note& note) const { return SecondsAt(note.End()) - SecondsAt(note.at); }
    const Chord& ChordAt(double step) const;
};

Score ReadScore(const fs::path& file);  // docs/sound.md tells how to write one
