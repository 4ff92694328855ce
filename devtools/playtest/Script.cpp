#include "devtools/playtest/Script.h"

#include <filesystem>

namespace Playtest {

// Words end at spaces outside of quotes; one that begins with # ends the line.
static vector<string> Words(string_view text, const string& place) {
    vector<string> words(1);
    bool isQuoted = false;
    for (char c : text) {
        if (c == '"') isQuoted = !isQuoted;
        if (!isQuoted && c == '#' && words.back().empty()) break;
        if (isQuoted || c != ' ') words.back() += c;
        else if (!words.back().empty()) words.emplace_back();
    }
    if (isQuoted) throw std::runtime_error(place + ": an open \"");
    if (words.back().empty()) words.pop_back();
    return words;
}

static void Read(const string& file, vector<Line>& lines, int depth) {
    auto source = Files::Read(file);
    if (!source) throw std::runtime_error(file + " cannot be read");
    if (depth > 20) throw std::runtime_error(file + " includes itself");
    int number = 0;
    for (string_view text : Split(*source, '\n')) {
        Line line{Text("{0}:{1}", file, ++number), string(Trim(text))};
        line.words = Words(line.text, line.place);
        if (line.words.size() == 2 && line.words[0] == "include")
            Read(std::filesystem::path(file).parent_path() / Unquoted(line.words[1]), lines, depth + 1);
        else if (!line.words.empty()) lines.push_back(line);
    }
}

vector<Line> ReadScript(const string& file) {
    vector<Line> lines;
    Read(file, lines, 0);
    return lines;
}

string Unquoted(string_view word) {
    if (word.size() >= 2 && word.starts_with('"') && word.ends_with('"')) word = word.substr(1, word.size() - 2);
    return Replace(string(word), "\\n", "\n");
}

}
