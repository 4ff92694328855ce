#pragma once
#include "core/Catalog.h"
#include "core/ui/items/ItemCard.layout.h"
#include "core/ui/items/PictureSize.h"

// How every screen shows an item: frame, picture and stars. A touch opens its description.
class ItemCard : public layout::ItemCard {
public:
    bool isPlain = false;  // no stars, no frame of its own for a skill, and a partner stands still

    bool SetItem(int itemID);                                       // false: an unknown one, which changes nothing
    void Show(const Catalog::Item& item, string_view sprite = {});  // with a picture other than its own
};

// These goods share one picture; they come in fives, a country after the other.
constexpr int firstCountryGood = 10006;
constexpr bool IsCountryGood(int itemID) { return itemID >= firstCountryGood && itemID < firstCountryGood + 20; }
