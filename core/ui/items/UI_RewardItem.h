#pragma once
#include "core/ui/items/UI_RewardItem.layout.h"

// The cell of something that the player has just been given.
class UI_RewardItem : public layout::UI_RewardItem {
public:
    void SetItem(int itemID, double count);
};
