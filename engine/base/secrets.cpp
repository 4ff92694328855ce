#include "engine/base/secrets.h"

#include "engine/base/text.h"

constexpr string_view secretNames[] = {"password",      "passwd", "token",   "secret", "signature",
                                       "authorization", "apikey", "api_key", "receipt"};

// Where the value that is given to a name ends; its start is moved on from the name's end. No value: they are equal.
static size_t FindValue(string_view text, size_t& start) {
    auto skip = [&](size_t at, string_view signs) { return std::min(text.find_first_not_of(signs, at), text.size()); };
    size_t sign = skip(skip(start, "abcdefghijklmnopqrstuvwxyz_"), "\\\"' ");
    if (sign == text.size() || (text[sign] != ':' && text[sign] != '=')) return start;
    start = skip(sign + 1, " ");
    if (start == text.size() || (text[start] != '"' && text[start] != '\''))
        return std::min(text.find_first_of(",;&}\r\n", start), text.size());
    char quote = text[start++];
    size_t end = start;
    while (end < text.size() && text[end] != quote) end += text[end] == '\\' ? 2 : 1;
    return std::min(end, text.size());
}

string HideSecrets(string_view text) {
    string shown(text), lower = Lower(text);
    for (string_view name : secretNames)
        for (size_t at = 0; (at = lower.find(name, at)) != string::npos;) {
            at += name.size();
            size_t end = FindValue(lower, at);
            if (end == at) continue;
            for (string* each : {&shown, &lower}) each->replace(at, end - at, "***");
        }
    return shown;
}
