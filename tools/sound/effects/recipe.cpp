#include "tools/sound/effects/recipe.h"

#include <set>

namespace {
// The loudest 400 ms, in LUFS.
const std::map<string, double> groups = {{"skill", -20}, {"reward", -21}, {"interface", -24},
                                         {"hit", -26},   {"air", -27},    {"series", -28}};

const std::set<string> options = {"at",    "gain",   "pan",  "rise", "hold",    "fall",    "q",    "ring",  "hard",
                                  "force", "bright", "over", "with", "below",   "above",   "room", "times", "every",
                                  "step",  "slow",   "fade", "wide", "scatter", "flutter", "rate"};

vector<Recipe> ReadHeading(Line& line) {
    Recipe recipe{.family = line.Word(), .source = line.text};
    string group = line.Word();
    if (!groups.contains(group)) throw std::runtime_error("there is no group " + group);
    recipe.loudness = groups.at(group);
    int count = 1;
    while (line.HasMore()) {
        string word = line.Word();
        if (word == "times") count = int(line.Number());
        else if (word == "loop") recipe.loopSeconds = line.Number() / 1000;
        else if (word == "louder") recipe.loudness += line.Number();
        else throw std::runtime_error("unknown word " + word);
    }
    vector<Recipe> variations;
    for (; recipe.variation < count; recipe.variation++) {
        recipe.name = count == 1 ? recipe.family : recipe.family + "_" + std::to_string(recipe.variation + 1);
        variations.push_back(recipe);
    }
    return variations;
}

// Of a/b/c the first variation takes a, the second b.
Layer ReadLayer(Line line, int variation) {
    auto choice = [&] {
        vector<string> choices = Split(line.Word(), '/');
        return choices.empty() ? "" : choices[variation % choices.size()];
    };
    Layer layer{line.place, line.Word()};
    if (layer.kind == "strike" || layer.kind == "font") layer.instrument = choice();
    layer.pitch = choice();
    while (line.HasMore()) {
        string option = line.Word();
        if (!options.contains(option)) throw std::runtime_error("unknown option " + option);
        layer.options[option] = choice();
    }
    return layer;
}
}

double Layer::Get(const string& option, double otherwise) const {
    return Has(option) ? NumberOf(options.at(option)) : otherwise;
}

vector<Recipe> ReadRecipes(const fs::path& file) {
    vector<Recipe> recipes;
    size_t current = 0;
    ForEachLine(file, [&](Line& line) {
        if (!line.IsIndented()) {
            current = recipes.size();
            for (Recipe& recipe : ReadHeading(line)) recipes.push_back(recipe);
            return;
        }
        if (current == recipes.size()) throw std::runtime_error("a layer without a sound");
        for (size_t i = current; i < recipes.size(); i++) {
            recipes[i].layers.push_back(ReadLayer(line, recipes[i].variation));
            recipes[i].source += "\n" + line.text;
        }
    });
    return recipes;
}
