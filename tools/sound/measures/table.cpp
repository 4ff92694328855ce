#include "tools/sound/measures/table.h"

#include "tools/sound/measures/fight.h"
#include "tools/sound/music/harmony.h"
#include "tools/sound/signal/loudness.h"
#include "tools/sound/signal/pitch.h"

namespace {
string BrokenRules(const Measured& it, double over) {
    const Track& track = *it.track;
    bool isMusic = track.score.has_value();
    const std::pair<const char*, bool> rules[] = {
        {"peak", it.peak < -1},
        {"loudness", std::fabs(it.loudness - track.loudness) < .7},
        {"over", isMusic || (over > -2 && over < 10)},
        {"phone", it.phone > (isMusic ? -7 : -5)},
        {"bite", it.bite < (isMusic ? -9 : -3)},
        {"silence",
         track.loops ? it.silenceBefore + it.silenceAfter < .002 : it.silenceBefore < .012 && it.silenceAfter < .06},
        {"seam", !track.loops || it.seam < 12},
    };
    string broken;
    for (auto [name, holds] : rules)
        if (!holds) broken += string(" !") + name;
    return broken;
}

bool PrintRow(const Measured& it, const Measured& music) {
    double over = it.track->score ? 0 : it.Over(music);
    string broken = BrokenRules(it, over);
    printf("%-22s %7.2f %6.1f %6.1f %5.1f %5.1f %5.1f %6.0f %5s %6.0f %5.1f%s\n", it.track->name.c_str(),
           it.sound.Seconds(), it.peak, it.loudness, over, it.phone, it.bite, it.centre,
           NameOfKey(std::max<int>(0, std::lround(KeyOf(it.strongest)))).c_str(), it.attack * 1000,
           it.track->loops ? it.seam : 0, broken.c_str());
    return broken.empty();
}

bool PrintPiece(const Measured& piece) {
    const Score& score = *piece.track->score;
    printf("\n%s by parts:", piece.track->name.c_str());
    for (size_t i = 0; i < score.parts.size(); i++) {
        double end = i + 1 < score.parts.size() ? score.parts[i + 1].seconds : score.barLines.back();
        Stereo part = piece.sound.Part(Samples(score.parts[i].seconds), Samples(end));
        printf(" %s %.1f", score.parts[i].name.c_str(), WholeLoudness(part));
    }
    vector<string> faults = FaultsOfHarmony(score);
    for (const string& fault : faults) printf("\n  !%s", fault.c_str());
    return faults.empty();
}

bool PrintFight(const Stereo& fight) {
    double peak = ToDb(TruePeak(fight));
    printf("\na fight: %.1f LUFS, peak %.1f%s\n", WholeLoudness(fight), peak, peak < 0 ? "" : " !peak");
    return peak < 0;
}

bool PrintNeighbours(const vector<Measured>& all) {
    constexpr double close = 1.5, same = 1;
    std::multimap<double, string> pairs;
    for (const Measured& one : all)
        for (const Measured& other : all)
            if (one.track->family < other.track->family && !one.track->score && one.DistanceTo(other) < close)
                pairs.emplace(one.DistanceTo(other), one.track->name + ", " + other.track->name);
    puts("\nnearest neighbours:");
    for (auto& [distance, names] : pairs)
        printf("  %.1f  %s%s\n", distance, names.c_str(), distance < same ? " !alike" : "");
    return pairs.empty() || pairs.begin()->first >= same;
}
}

bool PrintTable(const vector<Measured>& all) {
    bool isGreen = true;
    puts("name                   seconds   peak   LUFS  over phone  bite centre pitch attack  seam");
    for (const Measured& each : all) isGreen &= PrintRow(each, Named(all, "BGM"));
    for (const Measured& each : all)
        if (each.track->score) isGreen &= PrintPiece(each);
    isGreen &= PrintFight(PlayFight(all));
    isGreen &= PrintNeighbours(all);
    return isGreen;
}
