#pragma once
#include "screens/shared/UI_NeedCountPanel.layout.h"

// The purse above a window: gold, diamonds, and the good that is spent here. In a layout: item=5005.
class UI_NeedCountPanel : public layout::UI_NeedCountPanel {
public:
    static inline Event<bool> HandleAnyShown;  // it takes the place of the battle screen's money

    void SetNeedPanel(int itemID);  // 0: no third good

private:
    void Bind(Binder& bind) override;
    void Enabled() override { HandleAnyShown(++_shownCount > 0); }
    void Disabled() override { HandleAnyShown(--_shownCount > 0); }

    static inline int _shownCount = 0;
};
