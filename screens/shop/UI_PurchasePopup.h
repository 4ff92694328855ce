#pragma once
#include "screens/shop/Products.h"
#include "screens/shop/UI_PurchasePopup.layout.h"

// Sells a row of the shop's table, for whatever it costs.
class UI_PurchasePopup : public layout::UI_PurchasePopup {
public:
    static void Offer(const Products::Product& product);  // or tells why not; what is free is given without asking

    void SetProductID(const Products::Product& item);
    void SetCount(int64_t count);  // as near to it as he may buy, and at least 1
    void Step(int by) { SetCount(_nowCount + by); }
    void PurchaseItem();

private:
    Routine PurchaseInStore();

    Products::Product _item{};
    int64_t _nowCount = 1;
};
