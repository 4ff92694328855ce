/*
 * Fills a drawn officer's card; call SetUI before he enters the records, or he won't count as new.
 */
#include "screens/dormant/UI_PartnerSpawnResultItem.h"

#include "records/partner/UserPartner.h"

COMPONENT(UI_PartnerSpawnResultItem);

void UI_PartnerSpawnResultItem::SetUI(int itemID, const Sprite& itemSprite, string_view itemName, string_view grade) {
    ShowStill(itemSprite, itemName, grade);
    _newItemLabelObj->SetActive(!UserPartner->IsHaveItem(itemID));
}
