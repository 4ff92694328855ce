#pragma once
#include "screens/shop/deals/UI_DailyHotdealPanel.layout.h"

// Shows a deal and sells it. Its window closes when the store has answered.
class UI_DailyHotdealPanel : public layout::UI_DailyHotdealPanel {
public:
    bool hasArrows = true;  // to the other deals that are on sale

    void RefreshUI() override;  // stays with the shown deal; at first it is the one with the highest number
    void SetHotdealItem(int hotdealID);
    void SetPrevButton() { SetHotdealItem(GetNeighbour(-1)); }
    void SetNextButton() { SetHotdealItem(GetNeighbour(1)); }
    Routine PurchaseItem();

private:
    void Disabled() override { _hotdealID = 0; }
    int GetNeighbour(int by) const;  // 0: none
    void SetArrowButtonUI();
    Routine CountDown();
    Routine Type(string detail);

    int _hotdealID = 0;
};
