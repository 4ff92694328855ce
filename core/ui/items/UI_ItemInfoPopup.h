#pragma once
#include "core/Catalog.h"
#include "core/ui/items/UI_ItemInfoPopup.layout.h"

// What an item is, and how many of it the player has.
class UI_ItemInfoPopup : public layout::UI_ItemInfoPopup {
public:
    void SetItem(int itemNum);
    void SetNameText(string_view text) { itemName->text = text; }
    void SetDetailText(string_view text) { detailText->text = text; }
    void SetCountText(string_view text) { countText->text = Text("보유 : {0}", text); }
};
