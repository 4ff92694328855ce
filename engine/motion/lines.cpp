/*
 * Splits a text into lines of words for its readers, and gives their errors a file and a line
 * number. The words are views into the text, and their list is reused for the next line, so a
 * reader must copy what it wants to keep.
 */
#include "engine/motion/lines.h"

#include "engine/base/parse.h"
#include "engine/data/files.h"

void Line::Expect(size_t least, size_t most, string_view form) const {
    if (words.size() < least || words.size() > most) throw std::runtime_error(Text("write: {0} {1}", head, form));
}

void ReadLines(const string& file, string_view text, const std::function<void(const Line&)>& read) {
    int number = 0;
    vector<string_view> words;
    for (string_view line : Split(text, '\n')) {
        ++number;
        words.clear();
        // A # begins a comment only at the start of a word: "a #b" yields a alone, but "a#b" stays
        // one word.
        for (string_view rest = Trim(line); !rest.empty() && rest[0] != '#';) {
            words.push_back(rest.substr(0, rest.find_first_of(" \t")));
            rest = Trim(rest.substr(words.back().size()));
        }
        if (words.empty()) continue;
        try {
            // The line is indented if trimming moved its first word away from the line's start.
            read({number, words[0].data() != line.data(), words[0], std::span(words).subspan(1)});
        } catch (const std::exception& error) {
            throw ErrorAt(file, number, error.what());
        }
    }
}

std::runtime_error ErrorAt(const string& file, int line, string_view what) {
    return std::runtime_error(Text("{0}:{1}: {2}", file, line, what));
}

string ReadContent(const string& path) {
    auto text = Files::Read(Files::FindContent(path));
    if (!text) throw std::runtime_error(Text("there is no {0}", path));
    return *text;
}

float NumberOf(string_view word) {
    float number;
    Parse(word, number);
    if (!std::isfinite(number)) throw std::runtime_error(Text("'{0}' is no number", word));
    return number;
}
