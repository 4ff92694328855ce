#include "screens/shared/GoodChip.h"

#include "core/util/NumberToString.h"
#include "records/Goods.h"
#include "records/profile/UserData.h"

COMPONENT(GoodChip);

void GoodChip::Bind(Binder& bind) {
    layout::GoodChip::Bind(bind);
    bind("item", _itemID);
    bind("plain", _isPlain);
    if (_itemID) SetImage();
}

void GoodChip::SetGood(int itemID) {
    _itemID = itemID;
    SetImage();
    SetCount();
}

void GoodChip::Enabled() {
    AddHandle();
    SetCount();
}

void GoodChip::Disabled() { DeleteHandle(); }

void GoodChip::AddHandle() { Goods::OnChange += {this, &GoodChip::GoodChangeCount}; }
void GoodChip::DeleteHandle() { Goods::OnChange -= this; }

void GoodChip::GoodChangeCount(int itemNum) {
    if (itemNum == _itemID) SetCount();
}

void GoodChip::SetCount() {
    if (!_itemID || !UserData) return;
    double owned = Goods::Owned(_itemID);
    text = _isPlain ? ToFixed(std::floor(owned), 0) : Extension::ToMoneyStringCount(owned);
}
