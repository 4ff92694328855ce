#include "screens/shared/GoodChip.h"

#include "core/util/NumberToString.h"
#include "records/Goods.h"

COMPONENT(GoodChip);

void GoodChip::Bind(Binder& bind) {
    layout::GoodChip::Bind(bind);
    bind("item", _itemID);
    bind("plain", _isPlain);
    if (_itemID) SetGood(_itemID);
}

void GoodChip::SetGood(int itemID) {
    _itemID = itemID;
    _icon->sprite = {std::to_string(itemID)};
}

// It looks instead of listening: rewards in a batch reach the purse without an event.
void GoodChip::Update() {
    double owned = Goods::Owned(_itemID);
    if (std::exchange(_shown, owned) == owned) return;
    text = _isPlain ? ToFixed(owned, 0) : Extension::ToMoneyStringCount(owned);
}
