#pragma once
#include <set>

namespace Content {

// The words of a pattern: "1-3 Wee Item0{1-2} {D,C}_COUNT" is 1 2 3 Wee Item01 Item02 D_COUNT C_COUNT.
vector<string> Words(string_view pattern);

// What a cell may hold, and how a fault calls it.
struct Values {
    Values(const char* pattern) : Values(string(pattern)) {}
    Values(const string& pattern) : Values(Words(pattern), pattern) {}
    Values(const vector<string>& words, string name) : words(words.begin(), words.end()), name(std::move(name)) {}

    bool Has(const string& word) const { return words.contains(word); }
    Values operator+(const Values& more) const;
    Values operator-(const Values& less) const;

    std::set<string> words;
    string name;
};

template <Enum T> Values Members() {  // but None
    vector<string> words;
    for (auto& member : NamesOf(T{}).members)
        if (member.name != "None") words.push_back(member.name);
    return {words, "the kinds of " + NamesOf(T{}).type};
}

}
