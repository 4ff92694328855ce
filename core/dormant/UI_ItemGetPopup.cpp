#include "core/dormant/UI_ItemGetPopup.h"

#include "core/ui/items/ItemCard.h"

COMPONENT(UI_ItemGetPopup);

void UI_ItemGetPopup::SetItemNum(int num) { _card->SetItem(num); }

void UI_ItemGetPopup::SetMaxCount(int64_t possibleMaxCount) {
    _possibleMaxCount = std::max<int64_t>(possibleMaxCount, 0);
    SetNowCount(_nowCount);
}

void UI_ItemGetPopup::SetNowCount(int64_t nowCount) {
    _nowCount = std::min(std::max<int64_t>(nowCount, 1), _possibleMaxCount);
    enterCountButtonText->text = std::to_string(_nowCount);
}

void UI_ItemGetPopup::OnSweepButton() {
    ClosePopupUI();
    OnGetCount(_nowCount);
}
