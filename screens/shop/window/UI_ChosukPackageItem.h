#pragma once
#include "screens/shop/window/ProductCard.h"
#include "screens/shop/window/UI_ChosukPackageItem.layout.h"

// A step of the holiday's bundles. It opens when the step before it is bought; a free one is given at a touch.
class UI_ChosukPackageItem : public layout::UI_ChosukPackageItem {
public:
    void AddItem(const Product& product) { _itemData = product; }
    virtual void SetUI();
    void SetUI(const Product& product);  // anew, in the colours of a special bundle
    void BuyItem() override;

    // Nothing in the game calls these yet.
    int ProductArrayID() const { return _itemData.ProductArrayID; }

protected:
    void SetStepUI();

    Product _itemData{};
};
