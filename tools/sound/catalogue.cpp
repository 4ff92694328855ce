#include "tools/sound/catalogue.h"

#include <set>

#include "tools/sound/effects/effect.h"
#include "tools/sound/music/band.h"

vector<Track> ReadCatalogue(const fs::path& folder) {
    std::set<fs::path> files(fs::directory_iterator(folder), {});
    vector<Track> tracks;
    for (const fs::path& file : files) {
        if (file.extension() != ".score") continue;
        Score score = ReadScore(file);
        tracks.push_back(
            {file.stem(), file.stem(), score.loudness, true, ReadFile(file), [=] { return Perform(score); }, score});
    }
    for (const fs::path& file : files) {
        if (file.extension() != ".recipes") continue;
        for (const Recipe& recipe : ReadRecipes(file)) {
            if (std::ranges::count(tracks, recipe.name, &Track::name))
                throw std::runtime_error(file.string() + ": there is another " + recipe.name);
            tracks.push_back({recipe.name, recipe.family, recipe.loudness, recipe.loopSeconds > 0, recipe.source,
                              [=] { return MakeEffect(recipe); }});
        }
    }
    return tracks;
}
