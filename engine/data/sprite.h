#pragma once
#include "engine/base/words.h"

// A picture, by its name.
struct Sprite {
    string name;
    bool operator==(const Sprite&) const = default;
};
inline void Parse(string_view text, Sprite& to) { to.name = text; }
