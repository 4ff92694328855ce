#pragma once
#include "core/ui/items/UI_StarCountItem.layout.h"

// The row of stars on an item's frame.
class UI_StarCountItem : public layout::UI_StarCountItem {
public:
    void SetGradeStar(int itemStarCount);
    void SetGradeStar(string_view itemStarGrade);  // D is one, S five; other grades change nothing

    // Nothing in the game calls these yet.
    void SetPosY(float posY) { object.position.y = posY; }
    void SetScale(float scale);  // and stretches it over what holds it
};
