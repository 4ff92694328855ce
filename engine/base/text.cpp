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

std::u32string Characters(string_view text) {
    std::u32string characters;
    for (size_t i = 0; i < text.size();) {
        unsigned char lead = text[i++];
        int more = lead < 0x80 ? 0 : lead < 0xE0 ? 1 : lead < 0xF0 ? 2 : 3;
        char32_t c = more ? lead & (0x3F >> more) : lead;
        for (; more && i < text.size(); --more) c = c << 6 | (text[i++] & 0x3F);
        characters += c;
    }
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
