/*
 * Divides a chance and a count between two texts: at 25 percent, three pieces show their count and
 * 25.00% in the second text, a single one shows 25.000% in place of its count, and a sure reward
 * shows the count alone.
 */
#include "core/ui/items/UI_StageRewardItem.h"

#include "core/util/NumberToString.h"

COMPONENT(UI_StageRewardItem);

void UI_StageRewardItem::SetItemCountAndPercent(double percent, double count) {
    _itemSubCountText->SetActive(percent < 100 && count > 1);
    _itemSubCountText->text = ToFixed(percent, 2) + "%";
    _itemCountText->text =
        percent < 100 && count <= 1 ? ToFixed(percent, 3) + "%" : Extension::ToMoneyStringCount(count);
}
