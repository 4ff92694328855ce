#pragma once
#include "core/Catalog.h"
#include "core/ui/items/UI_ItemInfoPopup.layout.h"

// What an item is, and how many of it the player has.
class UI_ItemInfoPopup : public layout::UI_ItemInfoPopup {
public:
    void SetItem(int itemNum);
};
