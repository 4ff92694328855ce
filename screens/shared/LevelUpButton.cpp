#include "screens/shared/LevelUpButton.h"

#include "core/ui/widgets/UI_AlarmPoint.h"
#include "core/util/NumberToString.h"
#include "records/Goods.h"

COMPONENT(LevelUpButton);

void LevelUpButton::Bind(Binder& bind) {
    layout::LevelUpButton::Bind(bind);
    bind("item", _itemID);
    bind("title", _titleText->text);
    bind("shows", shows);
}

void LevelUpButton::SetPrice(int itemID, double count) {
    _itemID = itemID;
    _needItemImage->object.Parent()->SetActive(itemID != 0);
    _doubleCount = count;
    SetLevelUpButton();
}

bool LevelUpButton::CheckIsPossibleLevelUp() const { return _doubleCount <= Goods::Owned(_itemID); }

void LevelUpButton::Enabled() {
    Goods::OnChange += {this, &LevelUpButton::FollowPurse};
    SetLevelUpButton();
}

void LevelUpButton::Disabled() { Goods::OnChange -= this; }

void LevelUpButton::FollowPurse(int itemID) {
    if (itemID == _itemID) SetLevelUpButton();
}

bool LevelUpButton::IsPossible() {
    return CheckIsPossibleLevelUp() && (!CheckPossibleEnchant || CheckPossibleEnchant());
}

UI_AlarmPoint* LevelUpButton::GetAlarmPoint() const { return object.GetBelow<UI_AlarmPoint>(); }

void LevelUpButton::SetLevelUpButton() {
    _possibleEnchant = CheckIsPossibleLevelUp();
    SetButtonUI({_itemID ? std::to_string(_itemID) : ""}, std::ceil(_doubleCount));  // five crystals do not pay 5.02
    _needItemCount->text = Replace(Replace(shows, "NEED", _needItemCount->text), "HELD",
                                   Extension::ToMoneyStringCount(Goods::Owned(_itemID)));
    _shine->SetActive(_possibleEnchant);
    if (auto* dot = GetAlarmPoint()) dot->OnOffPointImage(_possibleEnchant);
}
