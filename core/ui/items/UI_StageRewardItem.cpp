#include "core/ui/items/UI_StageRewardItem.h"

#include "core/util/NumberToString.h"

COMPONENT(UI_StageRewardItem);

void UI_StageRewardItem::SetDrop(int itemID, double percent, double count) {
    SetItem(itemID, count);
    _itemSubCountText->SetActive(percent < 100 && count > 1);
    _itemSubCountText->text = ToFixed(percent, 2) + "%";
    if (percent < 100 && count <= 1) _itemCountText->text = ToFixed(percent, 3) + "%";
}
