#pragma once
#include "screens/shop/window/ProductCard.h"
#include "screens/shop/window/UI_NormalPackageItem.layout.h"

// A small card for a single good.
class UI_NormalPackageItem : public layout::UI_NormalPackageItem {
public:
    void SetProduct(int shopID) { SetUI(*Chart::Shop->GetItem(shopID)); }
    void SetUI(const Product& product);
    void BuyItem() override;
};
