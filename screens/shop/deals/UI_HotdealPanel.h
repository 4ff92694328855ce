#pragma once
#include "screens/shop/deals/UI_HotdealPanel.layout.h"

// The battle screen's button that counts down a deal. It is hidden while none is on sale.
class UI_HotdealPanel : public layout::UI_HotdealPanel {
public:
    void SetHodealItemNum(int num);  // 0 hides it
    void OpenHotDealPopup();

private:
    void Started() override;
    void ShowLatestDeal();
    void Tick() override;

    int _nowHotdealNum = 0;
};
