#include "screens/shared/LevelUpButton.h"

#include "core/ui/AlarmManager.h"
#include "records/Goods.h"

COMPONENT(LevelUpButton);

void LevelUpButton::Bind(Binder& bind) {
    layout::LevelUpButton::Bind(bind);
    bind("item", _itemID);
    bind("title", _titleText->text);
    RefusedAction = {this, [this] {
        if (CheckIsPossibleLevelUp()) return;
        Announce("재화가 부족합니다.", AnnounceType::Warning);
    }};
}

void LevelUpButton::SetPrice(int itemID, double count) {
    _itemID = itemID;
    _needItemImage->object.Parent()->SetActive(itemID != 0);
    _doubleCount = count;
    ShowPrice();
}

bool LevelUpButton::CheckIsPossibleLevelUp() const { return _doubleCount <= Goods::Owned(_itemID); }

// It looks instead of listening: rewards in a batch reach the purse without an event.
void LevelUpButton::Update() {
    if (isOff == CheckIsPossibleLevelUp()) ShowPrice();
}

bool LevelUpButton::IsPossible() {
    _possibleEnchant = CheckIsPossibleLevelUp();
    return _possibleEnchant && EnchantButton::IsPossible();
}

void LevelUpButton::ShowPrice() {
    _possibleEnchant = CheckIsPossibleLevelUp();
    SetButtonUI({std::to_string(_itemID)}, roundsUp ? std::ceil(_doubleCount) : _doubleCount);
    _shine->SetActive(_possibleEnchant);
}
