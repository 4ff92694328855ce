#include "screens/shop/window/UI_ChosukPackageItem.h"

COMPONENT(UI_ChosukPackageItem);

void UI_ChosukPackageItem::SetStepUI() {
    SetBundleUI(_itemData);
    _lockPanel->SetActive(IsLocked(_itemData));
    _lockPanelText->text = Text("{0}단계 구매 완료 시 해금", _itemData.Condition % 1000);
}

void UI_ChosukPackageItem::SetUI() {
    SetStepUI();
    SetMileUI(_itemData);
    SetFlagUI(_itemData);
}

void UI_ChosukPackageItem::SetUI(const Product& product) {
    AddItem(product);
    _nowProductNum = 0;
    SetGround(GroundOf(product));
    SetStepUI();
    SetFlagUI(product);
    _mileCountText->SetActive(false);
}

void UI_ChosukPackageItem::BuyItem() {
    if (_itemData.Price == 0) Products::Buy(_itemData, 1);
    else ProductCard::BuyItem();
}
