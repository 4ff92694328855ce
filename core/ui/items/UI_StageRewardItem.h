#pragma once
#include "core/ui/items/UI_StageRewardItem.layout.h"

// What a stage pays, surely or by chance.
class UI_StageRewardItem : public layout::UI_StageRewardItem {
public:
    UI_StageRewardItem() { isPlain = false; }  // equipment shows its stars
    void SetItemCountAndPercent(double percent, double count);
};
