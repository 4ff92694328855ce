#pragma once
#include "screens/shop/window/UI_MonthShopItem.layout.h"

// A month product, or the extra reward of both: bought once, claimed every day.
class UI_MonthShopItem : public layout::UI_MonthShopItem {
public:
    void SetProduct(int shopID);
    void RefreshUI();
    void BuyItem();
    void ClaimReward();

private:
    int _shopID = 0;
};
