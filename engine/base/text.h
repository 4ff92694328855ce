#pragma once
#include "engine/base/words.h"

// What fills a hole in a text.
struct TextValue {
    template <class T> requires std::is_integral_v<T> TextValue(T value) : kind(Whole), whole(value) {}
    TextValue(double value) : kind(Real), real(value) {}
    TextValue(string_view value) : kind(Words), words(value) {}
    TextValue(const string& value) : kind(Words), words(value) {}
    TextValue(const char* value) : kind(Words), words(value) {}

    enum { Whole, Real, Words } kind;
    union {
        int64_t whole;
        double real;
        string_view words;
    };
};

// A text whose holes the compiler has counted.
template <size_t values> struct TextForm {
    string_view text;
    consteval TextForm(const char* form) : text(form) {
        size_t next = 0;
        for (size_t i = 0; i < text.size(); ++i) {
            if (text[i] != '{') continue;
            char c = text[i + 1];
            if (c == '{') ++i;
            else if ((c >= '0' && c <= '9' ? size_t(c - '0') : next++) >= values) throw "a hole has no value";
        }
    }
};
string FillText(string_view form, std::initializer_list<TextValue> values);

// Text("{0} 강화 LV.{1}", name, level)
template <class... Values> string Text(TextForm<sizeof...(Values)> form, const Values&... values) {
    return FillText(form.text, {values...});
}

constexpr char32_t brokenCharacter = U'\uFFFD';  // stands for bytes that are no UTF-8
char32_t TakeCharacter(string_view& text);       // off the front of a text that is not empty
std::u32string Characters(string_view text);
size_t Length16(string_view text);  // in 16-bit units, as the service counts
vector<string_view> Split(string_view text, char at);
string_view Trim(string_view text);
string Replace(string text, string_view part, string_view by);  // everywhere
string Lower(string_view text);                                 // ASCII letters only
inline bool Contains(string_view text, string_view part) { return text.find(part) != text.npos; }
inline bool IsHangul(char32_t c) { return c >= U'가' && c <= U'힣'; }
inline bool IsAsciiLetterOrDigit(char32_t c) { return (c | 32) - U'a' < 26 || c - U'0' < 10; }
inline bool IsSpace(char32_t c) { return c == U' ' || c - U'\t' < 5 || c == U'\u00A0' || c == U'\u3000'; }
