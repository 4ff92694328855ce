#pragma once
#include "core/defs/Items.h"
#include "screens/shared/ItemType.h"
#include "screens/shared/UI_NeedCountPanel.layout.h"

// How much the player has of the currency that a window spends. In a layout: item=5005.
class UI_NeedCountPanel : public layout::UI_NeedCountPanel {
public:
    void SetNeedPanel(ItemType type) { SetNeedPanel(ItemNumOf(type)); }
    void SetNeedPanel(int itemID);  // for a good that a table names; 0 shows nothing

private:
    void Bind(Binder& bind) override;
};
