#include "screens/shop/window/SalePanels.h"

#include "screens/shop/window/UI_ChosukPackageItem.h"
#include "tables/events/BlossomEvent.h"

COMPONENT(UI_ChusukPanel);
COMPONENT(UI_ChristmasShopPanel);
COMPONENT(UI_StepPackagePanel);

static string SaleEndText(int eventNum) {
    return Chart::BlossomEvent->GetRemainEventTimeString(eventNum) + " 후 판매 종료";
}

static auto Steps() { return Chart::Shop->GetProductsByMenuType(Chart::Shop::EnumShopMenuType::Step); }

void UI_ChusukPanel::SetUI() {
    uiStepPackageItems.Fill(Steps(), [](auto& card, auto* step) {
        card.AddItem(*step);
        card.SetUI();
    });
    _remainText->text = SaleEndText(Products::holidayEvent);

    constexpr float pitch = 450;  // the next step comes into view
    auto taken = std::ranges::count_if(Steps(), [](auto* step) { return Products::IsSoldOut(*step); });
    _steptemGoup->box.scrolled = std::max(0.f, (float(taken) - 0.5f) * pitch);
}

void UI_ChristmasShopPanel::SetUI() {
    constexpr int christmasEvent = 3;
    _remainText->text = SaleEndText(christmasEvent);
}
