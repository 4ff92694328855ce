#include "core/ui/items/UI_ItemItem.h"

#include "core/defs/Display.h"
#include "core/util/NumberToString.h"

COMPONENT(UI_ItemItem);

void UI_ItemItem::SetItem(int itemID, double count) {
    _itemCountText->text = Extension::ToMoneyStringCount(count);
    auto item = catalog->FindItem(itemID);
    if (!item) return;
    bool isShared = IsCountryGood(itemID);
    Show(*item, isShared ? std::to_string(firstCountryGood) : "");
    _itemSubText->text =
        isShared ? Define::CountryNameDicts[Define::PartnerCountryType((itemID - firstCountryGood) / 5)] : "";
}
