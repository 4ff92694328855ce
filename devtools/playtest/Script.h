#pragma once

namespace Playtest {

struct Line {
    string place;  // file:number
    string text;
    vector<string> words;  // with their quotes
};

// The commands of a script, and of those that it includes. Throws, naming file and line.
vector<Line> ReadScript(const string& file);
string Unquoted(string_view word);

}
