#pragma once
#include "screens/shop/window/ProductCard.h"
#include "screens/shop/window/UI_SpecialPackageItem.layout.h"

// A card for the bundles of one ProductArrayID, which the player leafs through.
class UI_SpecialPackageItem : public layout::UI_SpecialPackageItem {
public:
    int ProductArrayID() const { return _productArrayID; }
    void SetProductArrayID(int id) { _productArrayID = id; }
    void AddItem(const Product& product);  // once, however often it is added
    void SetNowFocusUI();                  // shows the one after the last that was ever bought
    void PrevSetFocus() { SetFocus(_nowFocusNum - 1); }
    void NextSetFocus() { SetFocus(_nowFocusNum + 1); }

private:
    void SetFocus(int place);
    void SetNowFocusDotUI();

    int _productArrayID = -1;
    vector<int> _itemList;  // ShopIDs
    int _nowFocusNum = 0;
};
