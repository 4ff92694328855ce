#pragma once
#include "core/ui/items/UI_StarCountItem.layout.h"

// The row of stars on an item's frame.
class UI_StarCountItem : public layout::UI_StarCountItem {
public:
    void SetGradeStar(int itemStarCount);
};
