#pragma once
#include "engine/motion/track.h"

// A file of content/clips/. What its rows move is up to whoever plays it.
struct Clip {
    struct Row {
        string name;
        int line;
        bool isAdded;  // to what lies beneath
        Track track;
    };
    struct Cue {
        float time;
        string name, text;
        int line;
    };
    struct Swap {
        string name;
        int line;
        vector<Cue> keys;  // each is called "name=text"
    };
    struct Trail {
        float from, to;
        string effect;
        int line;
    };

    string name, file;
    float length = 0;
    std::optional<float> loop;  // where it goes on after its end
    float rest = INFINITY;      // where a figure that does not vanish stays lying
    Cue horse{0, "stand"};      // what a rider's horse does meanwhile
    vector<Row> rows;
    vector<Swap> swaps;
    vector<Cue> events, effects;  // by their times
    vector<Trail> trails;

    static Clip Parse(const string& file, string_view text);  // throws, naming file and line
    static const Clip& Get(string_view name);                 // read once

    float Clock(double seconds) const;  // where it is when it began so long ago
    // Calls visit(cue, seconds) for those from one moment up to another, in their order, for as long as it says true.
    void ForEachBetween(const vector<Cue>& cues, double from, double to, auto visit) const;
};

void Clip::ForEachBetween(const vector<Cue>& cues, double from, double to, auto visit) const {
    if (cues.empty()) return;
    double turn = loop ? length - *loop : INFINITY;
    for (double late = loop && from > length ? (std::ceil((from - *loop) / turn) - 1) * turn : 0; late < to;
         late += turn)
        for (const Cue& cue : cues) {
            double at = late + cue.time;
            bool isRepeated = late == 0 || cue.time >= *loop;
            if (isRepeated && at >= from && at < to && !visit(cue, at)) return;
        }
}
