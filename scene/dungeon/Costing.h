#pragma once
#include "battle/dungeons/DungeonKind.h"
#include "engine/ui/controls.h"

// A button whose deed costs one of something: grey while the player has none.
inline void ShowCost(Button& button, string_view deed, string_view sprite, int owned) {
    button.text = Text("{0}\n<sprite={1}> <#{2}>{3} / 1</color>", deed, sprite, owned > 0 ? "FFFFFF" : "FF8A78", owned);
    button.isOff = owned < 1;
}

inline void ShowKeyCost(Button& button, string_view deed, const DungeonKind& kind) {
    ShowCost(button, deed, std::to_string(kind.Info().NeedItem), kind.Keys());
}
