#pragma once
#include "engine/base/enum.h"

// Values from texts. Strict: they throw, quoting the text, when it is not wholly a value.
void Parse(string_view text, int& to);
void Parse(string_view text, int64_t& to);
void Parse(string_view text, float& to);
void Parse(string_view text, double& to);
void Parse(string_view text, bool& to);
inline void Parse(string_view text, string& to) { to = text; }
template <Enum T> void Parse(string_view text, T& to) { to = T(NamesOf(to).ValueOf(text)); }
template <class T> void Parse(string_view text, vector<T>& to) {  // 3,5,8
    to.clear();
    for (size_t comma = 0; comma != text.npos;) {
        comma = text.find(',');
        Parse(text.substr(0, comma), to.emplace_back());
        if (comma != text.npos) text.remove_prefix(comma + 1);
    }
}
