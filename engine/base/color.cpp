/*
 * Reads a colour from six or eight hex digits and throws on other lengths or characters.
 */
#include "engine/base/color.h"

#include <charconv>

void Parse(string_view text, Color& to) {
    string_view digits = text.substr(text.starts_with('#'));
    unsigned value = 0;
    auto [end, error] = std::from_chars(digits.begin(), digits.end(), value, 16);
    if ((digits.size() != 6 && digits.size() != 8) || error != std::errc() || end != digits.end())
        throw std::invalid_argument(Text("'{0}' is no colour", text));
    // In FFD76A80 the last byte is alpha: 80 is 128, about 0.5.
    to = digits.size() == 6 ? Color::Hex(value) : Color::Hex(value >> 8, float(value & 255) / 255);
}
