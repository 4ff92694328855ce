#include "engine/base/parse.h"

#include <charconv>
#include <cmath>
#include <stdexcept>

template <class T> static void ParseNumber(string_view text, T& to) {
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), to);
    if (error != std::errc() || end != text.data() + text.size() || !std::isfinite(to))
        throw std::invalid_argument(Text("'{0}' is no {1}", text, std::is_integral_v<T> ? "whole number" : "number"));
}
void Parse(string_view text, int& to) { ParseNumber(text, to); }
void Parse(string_view text, int64_t& to) { ParseNumber(text, to); }
void Parse(string_view text, float& to) { ParseNumber(text, to); }
void Parse(string_view text, double& to) { ParseNumber(text, to); }
void Parse(string_view text, bool& to) {
    to = Lower(text) == "true";
    if (!to && Lower(text) != "false") throw std::invalid_argument(Text("'{0}' is neither true nor false", text));
}
