#pragma once
#include <optional>

#include "tools/sound/music/score.h"

// One file that the game gets.
struct Track {
    string name, family;  // HitSound_2, HitSound
    double loudness;      // as it is meant
    bool loops;
    string source;  // the text that it is made from
    std::function<Stereo()> make;
    std::optional<Score> score;  // of music

    string FileName() const { return name + ".ogg"; }
};

vector<Track> ReadCatalogue(const fs::path& folder);  // the music first
