#pragma once
#include "screens/shop/Products.h"
#include "screens/shop/UI_PurchasePopup.layout.h"

// Sells a row of the shop's table, for whatever it costs. What cannot be bought is refused without a word.
class UI_PurchasePopup : public layout::UI_PurchasePopup {
public:
    static void Offer(const Products::Product& product);

    void SetProductID(const Products::Product& item);
    void PushMinButton() { SetCount(1); }
    void PushMaxButton() { SetCount(INT64_MAX); }
    void PushMinusButton() { SetCount(_nowCount - 1); }
    void PushPlusButton() { SetCount(_nowCount + 1); }
    void OnPurchaseButton();

private:
    void SetCount(int64_t count);  // as near to it as he may buy, and at least 1
    Routine PurchaseItem();        // in the store
    void PurchaseNeedItem();       // for goods or for an ad

    Products::Product _item{};
    int64_t _nowCount = 1;
};
