#pragma once
#include "screens/shop/ProductCard.h"
#include "screens/shop/window/UI_SpecialPackageItem.layout.h"

// A card for one product or for several, which the player leafs through.
class UI_SpecialPackageItem : public layout::UI_SpecialPackageItem {
public:
    void SetItems(const vector<const Products::Product*>& products,
                  bool isSmall);  // shows the one after the last bought
    void Browse(int by);
    void RefreshUI();

private:
    vector<int> _itemList;  // ShopIDs
    int _nowFocusNum = 0;
    bool _isSmall = false;
};
