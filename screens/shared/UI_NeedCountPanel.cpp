#include "screens/shared/UI_NeedCountPanel.h"

#include "screens/shared/GoodChip.h"

COMPONENT(UI_NeedCountPanel);

void UI_NeedCountPanel::Bind(Binder& bind) {
    layout::UI_NeedCountPanel::Bind(bind);
    int itemID = 0;
    bind("item", itemID);
    if (itemID) SetNeedPanel(itemID);
}

void UI_NeedCountPanel::SetNeedPanel(int itemID) {
    _need->SetGood(itemID);
    _need->SetActive(itemID != 0);
}
