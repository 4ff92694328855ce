#include "screens/shop/window/UI_SpecialPackageItem.h"

#include "records/reward/UserReward.h"

COMPONENT(UI_SpecialPackageItem);

void UI_SpecialPackageItem::SetItems(const vector<const Products::Product*>& products, bool isSmall) {
    _isSmall = isSmall;
    _itemList.clear();
    _nowFocusNum = 0;
    for (auto* product : products) {
        _itemList.push_back(product->ShopID);
        if (UserReward->ShopPurchaseDict.Contains(product->ShopID)) _nowFocusNum = int(_itemList.size());
    }
    Browse(0);
}

void UI_SpecialPackageItem::Browse(int by) {
    int count = int(_itemList.size());
    _nowFocusNum = std::clamp(_nowFocusNum + by, 0, count - 1);
    _prevButton->SetActive(_nowFocusNum > 0);
    _nextButton->SetActive(_nowFocusNum < count - 1);
    _dots.FillSome(count > 1 ? count : 0,
                   [&](Image& dot, int i) { dot.sprite = {i == _nowFocusNum ? "Dot_Active" : "Dot_NotActive"}; });
    RefreshUI();
}

void UI_SpecialPackageItem::RefreshUI() { Show(*Chart::Shop->GetItem(_itemList[_nowFocusNum]), _isSmall); }
