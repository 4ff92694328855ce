#pragma once
#include "core/ui/items/ItemCard.h"
#include "screens/shop/UI_ShopRewardItem.layout.h"

// One item of a product or a deal, with its count in full.
class UI_ShopRewardItem : public layout::UI_ShopRewardItem {
public:
    void SetUI(int itemNum, double count);

    // Nothing in the game calls these yet.
    void SetPassUI(string_view itemNum);  // only that picture, in the frame of a pass
};
