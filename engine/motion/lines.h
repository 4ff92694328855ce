#pragma once
#include <functional>
#include <span>

#include "engine/base/words.h"

// A line of a clip, a controller or a recipe, without its comment.
struct Line {
    int number;
    bool isIndented;
    string_view head;
    std::span<const string_view> words;  // after the head

    void Expect(size_t least, size_t most, string_view form) const;  // so many words; throws
};

// Hands over every line that has words. What read throws comes out with file and line before it.
void ReadLines(const string& file, string_view text, const std::function<void(const Line&)>& read);
std::runtime_error ErrorAt(const string& file, int line, string_view what);
string ReadContent(const string& path);  // throws when it is not there
float NumberOf(string_view word);        // throws when it is none, or not finite
