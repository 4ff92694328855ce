#pragma once
#include "screens/shop/deals/UI_DailyHotdealPanel.layout.h"

// Shows a deal and sells it; arrows lead to the others that are on sale. Its window closes when the store has answered.
class UI_DailyHotdealPanel : public layout::UI_DailyHotdealPanel {
public:
    void RefreshUI() override;  // shows the deal with the highest number
    void SetHotdealItem(int hotdealID);
    void Browse(int by);
    Routine PurchaseItem();

private:
    void Enabled() override { RefreshUI(); }
    int GetNeighbour(int by) const;  // 0: none
    void CountDown();
    Routine Present();

    int _hotdealID = 0;
    Routine _presentation;
};
