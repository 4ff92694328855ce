#include "screens/dormant/UI_StepPackageItem.layout.h"

// A step in another look: without badges, and a free one on a card of its own.
class UI_StepPackageItem : public layout::UI_StepPackageItem {
public:
    void SetNowFocusDotUI() {}

private:
    void SetUI() override {
        SetStepUI();
        bool isFree = _itemData.Price == 0;
        SetGround(isFree ? "Shop_Goldcard_1" : "Shop_Chestcard_1");
        _glowImage->sprite = {isFree ? "Shop_Goldcard_2" : "Shop_Chestcard_2"};
        if (isFree) _purchaseButton->text = "무료 받기";
    }
};
COMPONENT(UI_StepPackageItem);
