#include "engine/base/text.h"

#include <fmt/args.h>

string FillText(string_view form, std::initializer_list<TextValue> values) {
    fmt::dynamic_format_arg_store<fmt::format_context> arguments;
    for (auto& value : values)
        if (value.kind == TextValue::Whole) arguments.push_back(value.whole);
        else if (value.kind == TextValue::Real) arguments.push_back(value.real);
        else arguments.push_back(value.words);
    return fmt::vformat(form, arguments);
}

char32_t TakeCharacter(string_view& text) {
    unsigned char lead = text[0];
    text.remove_prefix(1);
    if (lead < 0x80) return lead;
    if (lead < 0xC0 || lead >= 0xF8) return brokenCharacter;
    int more = lead < 0xE0 ? 1 : lead < 0xF0 ? 2 : 3;
    char32_t c = lead & (0x3F >> more), least = more == 1 ? 0x80 : more == 2 ? 0x800 : 0x10000;
    for (; more && !text.empty() && (text[0] & 0xC0) == 0x80; --more, text.remove_prefix(1))
        c = c << 6 | (text[0] & 0x3F);
    bool isSurrogate = c >= 0xD800 && c <= 0xDFFF;
    return more || c < least || c > 0x10FFFF || isSurrogate ? brokenCharacter : c;
}

std::u32string Characters(string_view text) {
    std::u32string characters;
    while (!text.empty()) characters += TakeCharacter(text);
    return characters;
}

size_t Length16(string_view text) {
    size_t length = 0;
    for (char32_t c : Characters(text)) length += c > 0xFFFF ? 2 : 1;
    return length;
}

string Lower(string_view text) {
    string lower(text);
    for (char& c : lower)
        if (c >= 'A' && c <= 'Z') c += 'a' - 'A';
    return lower;
}

vector<string_view> Split(string_view text, char at) {
    vector<string_view> pieces;
    for (size_t end; (end = text.find(at)) != text.npos; text.remove_prefix(end + 1))
        pieces.push_back(text.substr(0, end));
    pieces.push_back(text);
    return pieces;
}

string_view Trim(string_view text) {
    constexpr string_view spaces = " \t\r\n";
    text.remove_prefix(std::min(text.find_first_not_of(spaces), text.size()));
    return text.substr(0, text.find_last_not_of(spaces) + 1);
}

string Replace(string text, string_view part, string_view by) {
    for (size_t at = 0; !part.empty() && (at = text.find(part, at)) != text.npos; at += by.size())
        text.replace(at, part.size(), by);
    return text;
}
