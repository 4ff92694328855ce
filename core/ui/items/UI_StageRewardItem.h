#pragma once
#include "core/ui/items/UI_StageRewardItem.layout.h"

// What a stage pays, surely or by chance.
class UI_StageRewardItem : public layout::UI_StageRewardItem {
public:
    void SetItemCountAndPercent(double percent, double count);
};
