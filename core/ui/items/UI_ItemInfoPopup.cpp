/*
 * Fills the popup from the catalog's entry for a number; one that the catalog does not know shows
 * a count of 0 and leaves name, detail and card as they were.
 */
#include "core/ui/items/UI_ItemInfoPopup.h"

#include "core/defs/Display.h"
#include "core/ui/items/ItemCard.h"
#include "core/util/NumberToString.h"

COMPONENT(UI_ItemInfoPopup);

void UI_ItemInfoPopup::SetItem(int itemNum) {
    auto item = catalog->FindItem(itemNum);
    SetCountText(Extension::ToMoneyStringCount(item ? catalog->OwnedCount(*item) : 0));
    if (!item) return;
    SetNameText(item->ItemName);
    itemName->color = Define::UIGradeNameColorDict[item->Grade];
    SetDetailText(item->ItemDetail);
    _card->SetItem(itemNum);
}
