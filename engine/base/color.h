/*
 * Holds a colour as four floats and calculates with it channel by channel, alpha included; results
 * are not held within 0 to 1.
 */
#pragma once
#include "engine/base/words.h"

struct Color {
    float r = 1, g = 1, b = 1, a = 1;
    bool operator==(const Color&) const = default;
    friend Color operator+(Color x, Color y) { return {x.r + y.r, x.g + y.g, x.b + y.b, x.a + y.a}; }
    friend Color operator-(Color x, Color y) { return {x.r - y.r, x.g - y.g, x.b - y.b, x.a - y.a}; }
    friend Color operator*(Color x, Color y) { return {x.r * y.r, x.g * y.g, x.b * y.b, x.a * y.a}; }
    friend Color operator*(Color x, float by) { return {x.r * by, x.g * by, x.b * by, x.a * by}; }

    // 0xFFD76A splits into 255, 215 and 106, about 1, 0.84 and 0.42. Bits above the lowest 24 are
    // dropped.
    static constexpr Color Hex(unsigned rgb, float alpha = 1) {
        return {float(rgb >> 16 & 255) / 255, float(rgb >> 8 & 255) / 255, float(rgb & 255) / 255, alpha};
    }
};
inline constexpr Color White{1, 1, 1}, Black{0, 0, 0}, Red{1, 0, 0}, Green{0, 1, 0}, Yellow{1, 1, 0};

void Parse(string_view text, Color& to);  // FFD76A or FFD76A80, with or without #
