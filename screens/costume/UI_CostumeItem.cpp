/*
 * Fills one cell of the costume list and supplies the condition and level texts that the costume
 * window also uses. SetItem draws everything from the chart row and the player's state in
 * Wardrobe, so it has to be called again after either the choice or the costume changes.
 */
#include "screens/costume/UI_CostumeItem.h"

#include "records/Goods.h"
#include "screens/costume/CostumeStars.h"
#include "screens/quests/guide/Gleam.h"
#include "tables/equipment/SetItem.h"
#include "tables/growth/Rank.h"

COMPONENT(UI_CostumeItem);

string UI_CostumeItem::Condition(const Wardrobe::Item& costume) {
    if (Wardrobe::CanWear(costume) || Wardrobe::IsForSale(costume)) return "";
    // NeedCount has two meanings: for a rank costume it is the key of the required rank, for the
    // others the price in feathers.
    if (costume.IsRankItem) return Chart::Rank->GetItem(costume.NeedCount)->RankName + " 달성 시 해금";
    return Chart::SetItem->GetItem(costume.SetItem)->SetName + "의 장비 4종\n 획득 시 구매 가능";
}

string UI_CostumeItem::LevelText(const Wardrobe::Item& costume) {
    int level = Wardrobe::LevelOf(costume);
    // With a MaxLevel of 10, level 9 reads LV.9 and level 10 reads LV.MAX.
    return level < costume.MaxLevel ? Text("LV.{0}", level) : "LV.MAX";
}

void UI_CostumeItem::SetItem(const Wardrobe::Item& costume, bool isChosen) {
    costumeID = costume.CostumeID;
    object.name = Text("Costume{0}", costumeID);
    nameText->text = costume.CostumeName;
    costumeImage->sprite = {std::to_string(costume.CostumeImage)};
    backImage->sprite = {"ItemBack_" + costume.Grade};
    frameImage->sprite = {"EquipFrame_" + costume.Grade};
    _focusImage->SetActive(isChosen);
    _gleam->Show(Wardrobe::BuyRefusal(costume).empty());
    _costumeEquipText->SetActive(Wardrobe::IsWorn(costume));
    _conditionText->text = Condition(costume);
    std::erase(_conditionText->text, '\n');  // a cell is too narrow for its lines
    _conditionText->SetActive(!_conditionText->text.empty());

    int level = Wardrobe::LevelOf(costume), step = Wardrobe::StepOf(costume);
    // At step 0 the whole panel is hidden, so the empty star that Show would leave is not seen
    // here.
    _starPanel->SetActive(step > 0);
    _starPanel->Show(step);
    // An owned costume shows its level and one for sale its price. Any other has this text hidden,
    // because its NeedCount may be no price.
    _levelText->SetActive(level > 0 || Wardrobe::IsForSale(costume));
    _levelText->text =
        level > 0 ? LevelText(costume) : Text("<sprite={0}>{1}개 필요", Goods::Feather, costume.NeedCount);
}
