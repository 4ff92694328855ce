#include "tools/sound/files/text.h"

#include <fstream>
#include <sstream>

string ReadFile(const fs::path& file) {
    std::ifstream stream(file, std::ios::binary);
    if (!stream) throw std::runtime_error(file.string() + " cannot be read");
    std::ostringstream bytes;
    bytes << stream.rdbuf();
    return std::move(bytes).str();
}

vector<string> Split(const string& text, char separator) {
    vector<string> parts;
    std::istringstream stream(text);
    for (string part; std::getline(stream, part, separator);)
        if (!part.empty()) parts.push_back(part);
    return parts;
}

double NumberOf(const string& word) {
    char* end = nullptr;
    double number = std::strtod(word.c_str(), &end);
    if (word.empty() || *end || !std::isfinite(number)) throw std::runtime_error("'" + word + "' is no number");
    return number;
}

Line::Line(string whole, string place) : place(std::move(place)) {
    text = whole.substr(0, (" " + whole).find(" #"));  // F# is a note
    _words = Split(text, ' ');
}

string Line::Word() {
    if (!HasMore()) throw std::runtime_error("something is missing after " + _words.back());
    return _words[_next++];
}

string Line::Rest() {
    string rest;
    while (HasMore()) rest += Word() + " ";
    return rest;
}

void ForEachLine(const fs::path& file, const std::function<void(Line&)>& read) {
    std::istringstream stream(ReadFile(file));
    int number = 0;
    for (string text; std::getline(stream, text);) {
        Line line(text, file.string() + ":" + std::to_string(++number));
        if (line.HasMore()) At(line.place, [&] { read(line); });
    }
}
