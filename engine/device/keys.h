#pragma once
#include "engine/base/event.h"

// The keyboard, for tools: the game itself is played by touch. Keys go by their place, "W", "Space", "F1", and none
// counts while a text is being typed.
namespace Keys {
inline vector<string> held;
inline Event<string_view> OnDown;

inline bool IsHeld(string_view key) { return std::ranges::count(held, key); }
inline void Release(string_view key) { std::erase(held, key); }
inline void Press(string_view key) {
    if (IsHeld(key)) return;
    held.emplace_back(key);
    OnDown(key);
}
}
