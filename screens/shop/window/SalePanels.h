#pragma once
#include "screens/shop/window/SalePanels.layout.h"

// The holiday's steps, and how long they are on sale.
class UI_ChusukPanel : public layout::UI_ChusukPanel {
public:
    void SetUI() override;
};

// Panels for sales that the shop does not hold at present.
class UI_ChristmasShopPanel : public layout::UI_ChristmasShopPanel {
public:
    void SetUI() override;
};
class UI_StepPackagePanel : public layout::UI_StepPackagePanel {};
