#include "screens/shared/GoodChip.h"

#include "core/util/NumberToString.h"
#include "records/Goods.h"

COMPONENT(GoodChip);

void GoodChip::Bind(Binder& bind) {
    layout::GoodChip::Bind(bind);
    bind("item", _itemID);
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
    bool inFull = _itemID == Goods::Diamond && owned < 1e6;
    text = inFull ? Extension::FormatCurrencyNumber(owned) : Extension::ToMoneyStringCount(owned);
}
