/*
 * Fills an equipment card from the player's records. SetItem comes first and gives the plain look;
 * ShowCopies and SetSoleLevelText then build on the ID and texts that it has set.
 */
#include "screens/equipment/UI_EquipItem.h"

#include "core/ui/items/ItemCard.h"
#include "core/ui/widgets/UI_AlarmPoint.h"
#include "core/util/NumberToString.h"
#include "records/equipment/UserEquipment.h"

COMPONENT(UI_EquipItem);

void UI_EquipItem::SetItem(int id) {
    itemID = id;
    auto owned = UserEquipment->GetItem(id);
    _card->SetItem(id);
    _shadow->SetActive(!owned);
    _levelText->text = owned ? Text("LV.{0}", owned->ItemLevel) : "";
    _chowalText->SetActive(owned && owned->ChowalLevel > 0);
    _chowalText->text = Text("+{0}", UserEquipment->GetChowalLevel(id));
    _equipMark->SetActive(owned && owned->ItemIsEquip);
    // Clears what an earlier ShowCopies left on the card, which must be called again after each
    // SetItem.
    _countSlider->SetActive(false);
    _unownedText->SetActive(false);
    _alarmPoint->OnOffPointImage(false);
}

void UI_EquipItem::ShowCopies(int needed) {
    float copies = UserEquipment->GetItemCount(itemID);
    bool isOwned = UserEquipment->IsHaveItem(itemID);
    string count = Extension::ToMoneyStringCount(copies);
    _unownedText->SetActive(!isOwned);
    _countSlider->SetActive(isOwned);
    _countSlider->text = needed ? Text("{0}/{1}", count, needed) : count;
    // With 3 copies of 4 needed the bar stands at 0.75, and from 4 on it stays full. A need of 0
    // means no goal: the bar is empty and only the count is written.
    _countSlider->value = needed ? std::min(copies / float(needed), 1.f) : 0;
    _countSlider->filling = {copies >= float(needed) ? "filling-jade" : "filling-azure"};
}

void UI_EquipItem::SetSoleLevelText() {
    int level = UserEquipment->GetChowalLevel(itemID);
    bool isBracelet = Chart::Equipment->GetItem(itemID)->EquipmentType == Define::EnumEquipmentType::Bracelet;
    _levelText->text.clear();
    // A bracelet shows twice its level, so level 3 reads +6.
    _chowalText->text = Text("+{0}", isBracelet ? 2 * level : level);
}
