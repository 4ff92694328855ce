/*
 * Writes the count first, so that it shows even when the card does not take the item, and then the
 * name of the country that a good belongs to.
 */
#include "core/ui/items/UI_ItemItem.h"

#include "core/defs/Display.h"
#include "core/util/NumberToString.h"

COMPONENT(UI_ItemItem);

void UI_ItemItem::SetItem(int itemID, double count) {
    _itemCountText->text = Extension::ToMoneyStringCount(count);
    if (!ItemCard::SetItem(itemID)) return;
    // Five numbers in a row share a country: offsets 0 to 4 give 0, 5 to 9 give 1.
    auto country = IsCountryGood(itemID) ? Define::PartnerCountryType((itemID - firstCountryGood) / 5)
                                         : Define::PartnerCountryType::None;
    _itemSubText->text = Define::CountryNameDicts[country];
}
