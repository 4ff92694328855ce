/*
 * Turns a score file into timed, stressed notes in two passes. ReadScore first collects settings,
 * voices and sections, keeping the music of each section as plain text. Then Append lays down the
 * sections named by the play line, adding their bar lines before it reads chords and voices
 * against them. Breathe shapes the force of the notes last. SecondsAt and ChordAt look up a time
 * or a chord by its step.
 */
#include "tools/sound/music/score.h"

#include "tools/sound/music/chords.h"
#include "tools/sound/music/notation.h"
#include "tools/sound/signal/pitch.h"

double Score::SecondsAt(double step) const {
    int index = std::clamp(int(step / bar), 0, Bars() - 1);
    return std::lerp(barLines[index], barLines[index + 1], step / bar - index);
}

// The first chord that ends after the step wins, so a step on a border gets the later chord, and
// one past the end gets the last. The chords must be in order of time, and there must be at least
// one.
const Chord& Score::ChordAt(double step) const {
    for (const Chord& chord : chords)
        if (step < chord.at + chord.length - instant) return chord;
    return chords.back();
}

namespace {
struct Section {
    int bars;
    double slower = 0;               // its last bar, in percent
    std::map<string, string> lines;  // by voice, and "chords"
};
using Sections = std::map<string, Section>;

template <class Table> auto& Entry(Table& table, const string& name, const string& what) {
    if (!table.contains(name)) throw std::runtime_error("there is no " + what + " " + name);
    return table.at(name);
}

Voice ReadVoice(Line& line) {
    static const std::map<string, Voice::Kind> kinds = {{"font", Voice::Font},
                                                        {"string", Voice::String},
                                                        {"tab", Voice::Tab},
                                                        {"pad", Voice::Pad},
                                                        {"drum", Voice::Drum}};
    static const std::map<string, double Voice::*> options = {
        {"level", &Voice::level}, {"pan", &Voice::pan},       {"room", &Voice::room},
        {"below", &Voice::below}, {"above", &Voice::above},   {"bright", &Voice::bright},
        {"ring", &Voice::ring},   {"breath", &Voice::breath}, {"lag", &Voice::lag}};

    // Braces evaluate from left to right, so the name is read before the kind; parentheses would
    // not promise that.
    Voice voice{line.Word(), Entry(kinds, line.Word(), "kind of voice")};
    if (voice.kind == Voice::Font || voice.kind == Voice::Pad) voice.program = int(line.Number());
    while (line.HasMore()) {
        string word = line.Word();
        if (word == "range") {
            voice.lowest = KeyNamed(line.Word());
            voice.highest = KeyNamed(line.Word());
        } else {
            auto option = Entry(options, word, "option");
            voice.*option = line.Number();
        }
    }
    return voice;
}

int Count(Line& line) {
    int count = int(line.Number());
    if (count < 1) throw std::runtime_error("it must be 1 or more");
    return count;
}

// False when the word names no setting.
bool ReadSetting(Score& score, const string& word, Line& line) {
    if (word == "tempo") score.tempo = Count(line);
    else if (word == "bar") score.bar = Count(line);
    else if (word == "beat") score.beat = Count(line);
    else if (word == "loudness") score.loudness = line.Number();
    else if (word == "hall") score.hall = {line.Number(), line.Number(), score.hall.brightest};
    else if (word == "voice") score.voices.push_back(ReadVoice(line));
    else if (word == "sharps" || word == "flats")
        while (line.HasMore()) score.signature[line.Word()[0]] = word == "sharps" ? 1 : -1;
    else return false;
    return true;
}

// "as A" borrows the line of that section.
string LineOf(const Sections& sections, const Section& section, const string& voice, size_t borrowed = 0) {
    if (!section.lines.contains(voice)) return "";
    // A chain that repeats no section has fewer links than there are sections, so a longer one
    // must go round.
    if (borrowed > sections.size()) throw std::runtime_error("it is borrowed in a circle");
    const string& text = section.lines.at(voice);
    vector<string> words = Split(text, ' ');
    if (words.size() != 2 || words[0] != "as") return text;
    return LineOf(sections, Entry(sections, words[1], "section"), voice, borrowed + 1);
}

void Append(Score& score, const Sections& sections, const string& name) {
    const Section& section = Entry(sections, name, "section");
    // Taken before the bars are added, start is the first step of this section; afterwards
    // score.Steps() is its end. At tempo 80, with bar 8 and beat 2, a bar lasts 60 / 80 * 8 / 2 =
    // 3 seconds, and "slower 10" makes the last one 3.3.
    double start = score.Steps(), barSeconds = 60 / score.tempo * score.bar / score.beat;
    score.parts.push_back({name, score.barLines.back()});
    for (int bar = 1; bar <= section.bars; bar++)
        score.barLines.push_back(score.barLines.back() +
                                 barSeconds * (bar == section.bars ? 1 + section.slower / 100 : 1));

    auto mustFill = [&](double end) {
        if (std::fabs(end - score.Steps()) > instant)
            throw std::runtime_error("it must fill " + std::to_string(section.bars) + " bars");
    };
    At("chords", [&] { mustFill(ReadChords(score, LineOf(sections, section, "chords"), start)); });
    for (Voice& voice : score.voices)
        At(voice.name, [&] {
            string text = LineOf(sections, section, voice.name);
            if (text.empty()) return;
            if (voice.kind != Voice::Pad) return mustFill(ReadNotes(score, voice, text, start));
            ReadSwells(voice, text, start, score.Steps());
            LayPad(score, voice, start);
        });
}

// A phrase grows towards its middle and lets go at its end; bars and beats are stressed.
void Breathe(const Score& score, vector<Note>& notes) {
    std::map<int, std::pair<double, double>> spans;
    // Each note overwrites the end of its phrase's span, so the notes must come in order of time.
    for (const Note& note : notes) spans.try_emplace(note.phrase, note.at, 0).first->second.second = note.at;
    for (Note& note : notes) {
        auto [first, last] = spans[note.phrase];
        double way = (note.at - first) / std::max(1., last - first), inBar = std::fmod(note.at, score.bar);
        // The factor goes from .9 up to 1.08 and back; the power of .8 puts the top at about .42
        // of the way.
        if (note.phrase) note.force *= .9 + .18 * std::sin(pi * std::pow(way, .8));
        // With bar 8 and beat 2, step 8 gets 1.05, step 10 gets .98 and step 11 gets .88.
        note.force *= inBar == 0 ? 1.05 : std::fmod(inBar, score.beat) == 0 ? .98 : .88;
    }
}
}

Score ReadScore(const fs::path& file) {
    Score score;
    Sections sections;
    Section* section = nullptr;
    vector<string> order;
    ForEachLine(file, [&](Line& line) {
        string word = line.Word();
        if (word == "play") {
            order = Split(line.Rest(), ' ');
        } else if (word == "section") {
            // A map does not move its entries, so this pointer stays good while more sections are
            // added.
            section = &sections[line.Word()];
            section->bars = Count(line);
            if (line.HasMore() && line.Word() == "slower") section->slower = line.Number();
        } else if (section && (word == "chords" || std::ranges::count(score.voices, word, &Voice::name))) {
            section->lines[word] += line.Rest();
        } else if (!ReadSetting(score, word, line)) {
            throw std::runtime_error("unknown word " + word);
        }
        if (line.HasMore()) throw std::runtime_error("unknown word " + line.Word());
    });
    if (order.empty()) throw std::runtime_error(file.string() + ": it has no play line");
    // Laying waits for the whole file, so "play" and "as" may name sections written further down,
    // and the last tempo given holds for the whole piece.
    for (const string& name : order) At(file.string() + ": section " + name, [&] { Append(score, sections, name); });
    for (Voice& voice : score.voices) Breathe(score, voice.notes);
    return score;
}
