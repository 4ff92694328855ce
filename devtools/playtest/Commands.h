#pragma once
#include "devtools/playtest/Script.h"

namespace Playtest {

// What follows a command's name.
struct Words : vector<string> {
    string TextAt(size_t index) const { return Unquoted((*this)[index]); }
    string TextFrom(size_t index) const;  // the rest of the line
    double NumberAt(size_t index, double otherwise = 0) const;
};

// A command fails by throwing what was there instead.
struct Command {
    string_view form;  // its name, what it needs, and [what it may have]; ... takes any number of words
    string_view help;
    void (*run)(const Words& words);
};

// Each file of commands adds its own: static Commands added{{"back", "presses the back key", ...}};
struct Commands {
    Commands(std::initializer_list<Command> commands);
};

void Check(const Line& line);  // that there is such a command
void Do(const Line& line);
string Help();

// For commands.
[[noreturn]] void Fail(const string& what);
void Run(double seconds);
void Frame();
inline string unexpectedErrors;  // that the game has reported

// A player gives the screen a moment to settle.
constexpr double patience = 2;
bool RunUntil(double seconds, auto is) {
    for (int64_t frames = std::llround(seconds * 60); !is(); Frame())
        if (frames-- <= 0) return false;
    return true;
}

}
