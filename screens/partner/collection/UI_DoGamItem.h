#pragma once
#include "screens/partner/collection/UI_DoGamItem.layout.h"
#include "tables/partners/DoGam.h"

// A set of officers, and what it gives.
class UI_DoGamItem : public layout::UI_DoGamItem {
public:
    void SetData(const Chart::DoGam::Item& row);

    // Nothing in the game calls these yet.
    void SetDoGamNum(int number) { _dogamNameText->text = std::to_string(number); }
};
