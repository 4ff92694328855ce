/*
 * Writes the count for whatever number comes, but shows the item and plays the shine only if the
 * catalog knows it.
 */
#include "core/ui/items/UI_RewardItem.h"

#include "core/util/NumberToString.h"

COMPONENT(UI_RewardItem);

// Empty means that no picture is shared: 9507 gives "9504", 9511 gives nothing.
static string_view SharedPicture(int itemID) {
    if (itemID >= 9504 && itemID <= 9510) return "9504";
    if (itemID >= 100001 && itemID <= 100005) return "100001";
    return {};
}

void UI_RewardItem::SetItem(int itemID, double count) {
    _itemCountText->text = Extension::ToMoneyStringCount(count);
    auto item = catalog->FindItem(itemID);
    if (!item) return;
    Show(*item, SharedPicture(itemID));
    _shiny->Play();
}
