#pragma once
#include "core/defs/Items.h"
#include "screens/shared/ItemType.h"
#include "screens/shared/LevelUpButton.layout.h"

class UI_AlarmPoint;

// An EnchantButton that knows the purse: while its price is more than the player has, it is grey and ends a hold.
// The step pays: Goods::Pay. For one step a touch, use its click. In a layout: item=5001 title=강화.
class LevelUpButton : public layout::LevelUpButton {
public:
    string shows = "NEED";  // its price, with HELD for what the player has: "x NEED", "HELD / NEED"

    void SetPrice(int itemID, double count);  // of item 0: it shows none
    void SetDoubleCount(double count) { SetPrice(_itemID, count); }
    void SetItemType(ItemType type) { _itemID = ItemNumOf(type); }
    bool CheckIsPossibleLevelUp() const;
    UI_AlarmPoint* GetAlarmPoint() const;  // it may hold one, which is lit while he can pay

private:
    void Bind(Binder& bind) override;
    void Enabled() override;
    void Disabled() override;
    void FollowPurse(int itemID);
    bool IsPossible() override;
    void Shrink(float) override {}  // its owner shakes it at a step
    void SetLevelUpButton();

    int _itemID = 0;
    double _doubleCount = 0;
};
