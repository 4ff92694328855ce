#pragma once
#include "screens/shop/Products.h"
#include "screens/shop/window/ProductCard.layout.h"

// A row of the shop's table on display. Each kind of card draws itself from these parts.
class ProductCard : public layout::ProductCard {
public:
    virtual void BuyItem();  // a refused press shows nothing

protected:
    using Product = Products::Product;

    const Product& Shown() const { return *Chart::Shop->GetItem(_nowProductNum); }
    void SetGround(string_view frame);
    void SetBundleUI(const Product& product);  // name, picture, goods and price in won
    void SetMileUI(const Product& product);
    void SetFlagUI(const Product& product);
    void SetSoldOutUI(const Product& product);     // the mark takes the button's place
    static bool IsLocked(const Product& product);  // behind another product; a level or a stage does not show
    static string_view GroundOf(const Product& bundle);

    int _nowProductNum = 0;
};
