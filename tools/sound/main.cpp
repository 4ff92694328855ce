#include "tools/sound/build.h"
#include "tools/sound/files/ogg.h"
#include "tools/sound/measures/fight.h"
#include "tools/sound/measures/pictures.h"
#include "tools/sound/measures/table.h"

constexpr char usage[] = R"(render-sounds [--check | --sheets], in the project's folder
Renders content/sound into build/content/sounds.
  --check   also prints the table of measures, and fails when it is not green
  --sheets  also writes spectrograms and forty seconds of a fight into build/sheets)";

int main(int count, char** arguments) try {
    string option = count > 1 ? arguments[1] : "";
    if (count > 2 || (count == 2 && option != "--check" && option != "--sheets")) {
        puts(usage);
        return option != "--help";
    }
    const fs::path sounds = "build/content/sounds", sheets = "build/sheets";
    vector<Track> tracks = ReadCatalogue("content/sound");
    Build(tracks, sounds);
    if (option.empty()) return 0;

    vector<Measured> all;
    for (const Track& track : tracks) all.emplace_back(track, sounds);
    if (option == "--check") return !PrintTable(all);
    fs::create_directories(sheets);
    WritePictures(all, sheets);
    WriteOgg(sheets / "fight.ogg", PlayFight(all));
} catch (const std::exception& error) {
    fprintf(stderr, "error: %s\n", error.what());
    return 1;
}
