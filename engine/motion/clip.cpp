/*
 * Reads the text of a clip line by line, keeps each clip that was read by name, and turns seconds
 * since the start into a time within the clip. The Reader carries state from line to line, so
 * their order matters. The length comes first, because times are checked against it. A time line
 * sets the columns for the ease lines, swaps and rows below it, and a row can repeat the keys of
 * one above.
 */
#include "engine/motion/clip.h"

#include <map>

#include "engine/base/color.h"
#include "engine/base/parse.h"
#include "engine/motion/lines.h"

namespace {
using Easing = Track::Easing;

// What stands before and after the first mark.
std::pair<string_view, string_view> Halves(string_view text, char mark) {
    size_t at = text.find(mark);
    return {text.substr(0, at), at == text.npos ? "" : text.substr(at + 1)};
}

// angle,x,y*width,height
Cell CellOf(string_view text) {
    auto [move, size] = Halves(text, '*');
    auto [angle, place] = Halves(move, ',');
    auto [x, y] = Halves(place, ',');
    auto [width, height] = Halves(size, ',');
    auto number = [](string_view word, float rest) { return word.empty() ? rest : NumberOf(word); };
    // What is left out takes its rest value, and the height follows the width: "10,5*2" is angle
    // 10, x 5, y 0, width 2, height 2.
    return {number(angle, 0), number(x, 0), number(y, 0), number(width, 1), number(height, number(width, 1))};
}

Cell ColorCellOf(string_view text) {
    Color color;
    Parse(text, color);
    // A color travels in the fields of a cell: red as angle, green as x, blue as y, alpha as
    // width. Animator::Show unpacks it in the same order.
    return {color.r, color.g, color.b, color.a};
}

class Reader {
public:
    Clip clip;

    void Read(const Line& line) {
        auto words = line.words;
        if (line.head == "length") return ReadLength(line);
        // ReadLength lets no length of 0 through, so 0 can stand for "not read yet".
        if (clip.length == 0) throw std::runtime_error("a clip begins with its length");
        if (line.head == "horse") {
            line.Expect(1, 1, "CLIP");
            clip.horse = {0, string(words[0]), {}, line.number};
        } else if (line.head == "rest") {
            line.Expect(1, 1, "TIME");
            clip.rest = TimeOf(words[0]);
        } else if (line.head == "event") {
            line.Expect(2, SIZE_MAX, "TIME NAME [TEXT]");
            clip.events.push_back(CueOf(line));
        } else if (line.head == "effect") {
            line.Expect(3, 3, "TIME RECIPE PART");
            clip.effects.push_back(CueOf(line));
        } else if (line.head == "trail") {
            line.Expect(3, 3, "FROM TO RECIPE");
            clip.trails.push_back({TimeOf(words[0]), TimeOf(words[1]), string(words[2]), line.number});
        } else if (line.head == "time") {
            // A new time line starts a new table: the easings go back to flow, but the rows above
            // can still be repeated. Two equal times are allowed.
            _times.clear();
            for (string_view word : words) _times.push_back(TimeOf(word));
            if (!std::ranges::is_sorted(_times)) throw std::runtime_error("the times do not follow each other");
            _easings.assign(_times.size(), Easing::flow);
        } else if (words.size() > _times.size()) {
            // The branches below index _times and _easings by a word's place, so a line may have
            // fewer words than there are times, never more. A row that only repeats another needs
            // a time line above it too.
            throw std::runtime_error(Text("{0} has {1} cells for {2} times", line.head, words.size(), _times.size()));
        } else if (line.head == "ease") {
            for (size_t i = 0; i < words.size(); ++i)
                if (words[i] != ".") Parse(words[i], _easings[i]);
        } else if (line.head.ends_with('=')) {
            ReadSwap(line);
        } else {
            ReadRow(line);
        }
    }

private:
    void ReadLength(const Line& line) {
        auto words = line.words;
        line.Expect(1, words.size() > 1 && words[1] == "loop" ? 3 : 1, "SECONDS [loop [FROM]]");
        if (clip.length > 0) throw std::runtime_error("length stands twice");
        clip.length = NumberOf(words[0]);
        // TimeOf compares with clip.length, which therefore has to be set before this.
        if (words.size() > 1) clip.loop = words.size() > 2 ? TimeOf(words[2]) : 0;
        // "length 2 loop 2" is refused: a turn of 0 seconds would leave Clock with fmod by 0 and
        // ForEachBetween stepping on the spot.
        if (clip.length <= clip.loop.value_or(0)) throw std::runtime_error("it takes no time");
    }
    float TimeOf(string_view word) const {
        float time = NumberOf(word);
        if (time < 0 || time > clip.length) throw std::runtime_error(Text("{0} lies outside the clip", word));
        return time;
    }
    Clip::Cue CueOf(const Line& line) const {
        string text;
        // Needs two words at least, which the callers' Expect has made sure of. The rest is joined
        // again with single spaces.
        for (string_view word : line.words.subspan(2)) text.append(text.empty() ? "" : " ").append(word);
        return {TimeOf(line.words[0]), string(line.words[1]), text, line.number};
    }
    void ReadSwap(const Line& line) {
        Clip::Swap swap{string(line.head.substr(0, line.head.size() - 1)), line.number};
        for (size_t i = 0; i < line.words.size(); ++i)
            if (string text(line.words[i]); text != ".")
                swap.keys.push_back({_times[i], string(line.head) + text, text, line.number});
        clip.swaps.push_back(std::move(swap));
    }
    void ReadRow(const Line& line) {
        line.Expect(1, SIZE_MAX, "CELLS");
        auto [name, late] = Halves(line.head, '@');
        if (_keys.Contains(name)) throw std::runtime_error(Text("{0} stands twice", name));
        bool isColor = name.ends_with(".color"), isAdded = name.starts_with('+');
        auto keys = !isColor && Contains(line.words[0], "@") ? Repeated(line.words[0]) : KeysOf(line, isColor);
        // Without a loop the first and last keys stay, so that the row still begins and ends with
        // the clip: 0, 0.5, 1 under "@.1" become 0, 0.6, 1. In a loop they all move.
        for (size_t i = 0; i < keys.size() && !late.empty(); ++i)
            if (clip.loop || (i > 0 && i + 1 < keys.size())) keys[i].time += NumberOf(late);
        // Kept with the delay already in it and with a leading + in its name, so a row that
        // repeats it must write that + as well.
        _keys[name] = keys;
        clip.rows.push_back({string(name.substr(isAdded)), line.number, isAdded, {keys, clip.length, clip.loop}});
    }
    vector<Track::Key> KeysOf(const Line& line, bool isColor) const {
        vector<Track::Key> keys;
        for (size_t i = 0; i < line.words.size(); ++i) {
            if (line.words[i] == ".") continue;
            auto [cell, easing] = Halves(line.words[i], ':');
            // The ease line gives the easing of the column, and one after a colon in the cell
            // itself overrides it.
            keys.push_back({_times[i], isColor ? ColorCellOf(cell) : CellOf(cell), _easings[i]});
            if (!easing.empty()) Parse(easing, keys.back().easing);
        }
        return keys;
    }
    // foot_l@.22: the keys of that row, so much later
    vector<Track::Key> Repeated(string_view word) const {
        auto [name, late] = Halves(word, '@');
        if (!_keys.Contains(name)) throw std::runtime_error(Text("there is no row {0} above", name));
        auto keys = _keys.Get(name);
        // In a clip of 1 second, @.22 takes a key from 0.9 round to 0.12 and one from 0 to 0.22.
        // The order is broken by this, hence the sort.
        for (auto& key : keys) key.time = std::fmod(key.time + NumberOf(late), clip.length);
        std::ranges::sort(keys, {}, &Track::Key::time);
        return keys;
    }

    vector<float> _times;
    vector<Easing> _easings;
    Map<string, vector<Track::Key>> _keys;
};
}

Clip Clip::Parse(const string& file, string_view text) {
    Reader reader;
    ReadLines(file, text, [&](const Line& line) { reader.Read(line); });
    Clip& clip = reader.clip;
    if (clip.length == 0) throw ErrorAt(file, 1, "the clip is empty");
    clip.file = file;
    // The line decides between cues of the same time, so they keep the order of the file; the sort
    // alone would not promise that.
    for (auto* cues : {&clip.events, &clip.effects})
        std::ranges::sort(*cues, {}, [](const Cue& cue) { return std::pair(cue.time, cue.line); });
    return std::move(clip);
}

const Clip& Clip::Get(string_view name) {
    // A map never moves its entries, so the references handed out stay good while others are
    // added. A clip that fails to parse is not kept and is read again at the next call.
    static std::map<string, Clip, std::less<>> clips;
    if (auto known = clips.find(name); known != clips.end()) return known->second;
    string file = Text("clips/{0}.txt", name);
    Clip clip = Parse(file, ReadContent(file));
    clip.name = name;
    return clips.emplace(name, std::move(clip)).first->second;
}

float Clip::Clock(double seconds) const {
    if (seconds < length) return float(seconds);
    // With length 3 and loop 1, second 3 is back at 1 and second 4.5 is at 2.5: what lies before 1
    // plays once. Without a loop the clock stays at the end.
    return loop ? *loop + float(std::fmod(seconds - *loop, length - *loop)) : length;
}
