#pragma once
// Reading scores and recipes.
#include <filesystem>

#include "tools/sound/signal/wave.h"

namespace fs = std::filesystem;

string ReadFile(const fs::path& file);
vector<string> Split(const string& text, char separator);  // without empty parts
double NumberOf(const string& word);

// Puts the place in front of what the work throws.
auto At(const string& place, auto work) {
    try {
        return work();
    } catch (const std::exception& error) {
        throw std::runtime_error(place + ": " + error.what());
    }
}

// A line without its comment, taken word by word.
class Line {
public:
    string text, place;

    Line(string text, string place);
    bool IsIndented() const { return text.starts_with(' '); }
    bool HasMore() const { return _next < _words.size(); }
    string Word();
    double Number() { return NumberOf(Word()); }
    string Rest();

private:
    vector<string> _words;
    size_t _next = 0;
};

// Those that are not empty. An error gets file and line.
void ForEachLine(const fs::path& file, const std::function<void(Line&)>& read);
