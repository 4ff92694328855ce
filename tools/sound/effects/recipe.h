#pragma once
// What a .recipes file says. docs/sound.md tells how to write one.
#include <map>

#include "tools/sound/files/text.h"

struct Layer {
    string place, kind;
    string instrument;  // a strike's material, a font's number
    string pitch;
    std::map<string, string> options;

    bool Has(const string& option) const { return options.contains(option); }
    double Get(const string& option, double otherwise) const;
    double Seconds(const string& option, double otherwise) const { return Get(option, otherwise * 1000) / 1000; }
};

// One file to be made: a sound with variations has a recipe for each.
struct Recipe {
    string name, family;  // HitSound_2, HitSound
    int variation = 0;
    double loudness = 0;
    double loopSeconds = 0;
    vector<Layer> layers;
    string source;  // its lines
};

vector<Recipe> ReadRecipes(const fs::path& file);
