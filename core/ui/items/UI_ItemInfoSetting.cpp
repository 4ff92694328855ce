/*
 * Ties the button of its own object, if there is one, to a popup for the number that is set when
 * the click comes.
 */
#include "core/ui/items/UI_ItemInfoSetting.h"

#include "core/ui/UIManager.h"
#include "core/ui/items/UI_ItemInfoPopup.h"

COMPONENT(UI_ItemInfoSetting);

void UI_ItemInfoSetting::Created() {
    if (auto* button = object.Get<Button>()) button->click += {this, &UI_ItemInfoSetting::OpenItemInfoPopup};
}

void UI_ItemInfoSetting::OpenItemInfoPopup() {
    if (itemNumber) UI->ShowPopupUI<UI_ItemInfoPopup>()->SetItem(itemNumber);
}
