#pragma once
#include "screens/equipment/Forge.h"
#include "screens/equipment/panels/UI_EquipPanel.layout.h"

constexpr string_view notOwned = "보유하지 않은 장비입니다.";

// One of the inventory's ways to work on an item.
class UI_EquipPanel : public layout::UI_EquipPanel {
public:
    using UI_Base::SetUI;
    void SetUI(const Forge::Item& item) {
        _itemID = item.ItemID;
        RefreshUI();
    }

protected:
    const Forge::Item& Item() const { return *Chart::Equipment->GetItem(_itemID); }
    static bool RefuseWithoutDiamonds(double price);

    int _itemID = 0;
};
