#include "core/ui/items/UI_ItemInfoPopup.h"

#include "core/defs/Display.h"
#include "core/ui/items/ItemCard.h"
#include "core/util/NumberToString.h"

COMPONENT(UI_ItemInfoPopup);

void UI_ItemInfoPopup::SetItem(int itemNum) {
    auto item = catalog->FindItem(itemNum);
    countText->text = "보유 : " + Extension::ToMoneyStringCount(item ? catalog->OwnedCount(*item) : 0);
    if (!item) return;
    itemName->text = item->ItemName;
    itemName->color = Define::UIGradeNameColorDict[item->Grade];
    detailText->text = item->ItemDetail;
    _card->SetItem(itemNum);
}
