#include "screens/shop/window/UI_SpecialPackageItem.h"

#include "records/reward/UserReward.h"

COMPONENT(UI_SpecialPackageItem);

void UI_SpecialPackageItem::AddItem(const Product& product) {
    if (!Holds(_itemList, product.ShopID)) _itemList.push_back(product.ShopID);
}

void UI_SpecialPackageItem::SetNowFocusUI() {
    for (int place = 0; place < int(_itemList.size()); ++place)
        if (UserReward->ShopPurchaseDict.Contains(_itemList[place])) _nowFocusNum = place + 1;
    SetFocus(_nowFocusNum);
}

void UI_SpecialPackageItem::SetFocus(int place) {
    _nowFocusNum = std::clamp(place, 0, int(_itemList.size()) - 1);
    const Product& product = *Chart::Shop->GetItem(_itemList[_nowFocusNum]);
    SetGround(GroundOf(product));
    SetBundleUI(product);
    SetMileUI(product);
    SetFlagUI(product);
    SetNowFocusDotUI();
}

void UI_SpecialPackageItem::SetNowFocusDotUI() {
    int count = int(_itemList.size());
    _prevButton->SetActive(count > 1);
    _nextButton->SetActive(count > 1);
    _dots.FillSome(count > 1 ? count : 0, [&](Image& dot, int place) {
        float size = place == _nowFocusNum ? 1.2f : 0.8f;
        dot.sprite = {place == _nowFocusNum ? "Dot_Active" : "Dot_NotActive"};
        dot.object.scale = {size, size, 1};
    });
}
