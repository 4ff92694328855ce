#pragma once
#include "screens/shop/window/UI_MonthPanel.layout.h"

// A month product: bought once, claimed every day.
class UI_MonthShopItem : public layout::UI_MonthShopItem {
public:
    void SetProduct(int shopID);
    void SetUI();
    void BuyItem();
    void ClaimReward();

private:
    int _shopID = 0;
};

// The two month products, and the extra reward for having both.
class UI_MonthPanel : public layout::UI_MonthPanel {
public:
    void SetUI() override;
    void OnGetAdditionalReward();

private:
    void Stock();
};
