#pragma once
#include "screens/shop/ProductCard.layout.h"
#include "screens/shop/Products.h"

// A row of the shop's table on display: what it holds, its limit, and the button that buys it.
class ProductCard : public layout::ProductCard {
public:
    // A card needs a height of 760 to list its goods. A small one, of 380, shows only the count of its first.
    void Show(const Products::Product& product, bool isSmall = false);
    void BuyItem();

private:
    void ShowGoods(const Products::Product& product, bool isSmall);
    void ShowPrice(const Products::Product& product);

    int _nowProductNum = 0;
};
