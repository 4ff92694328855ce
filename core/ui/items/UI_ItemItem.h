#pragma once
#include "core/ui/items/UI_ItemItem.layout.h"

// The plain cell of a list of rewards or costs.
class UI_ItemItem : public layout::UI_ItemItem {
public:
    UI_ItemItem() { isPlain = true; }
    void SetItem(int itemID, double count);
    void SetZeroText() { _itemCountText->text.clear(); }
};
