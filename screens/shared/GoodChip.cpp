#include "screens/shared/GoodChip.h"

#include "core/util/NumberToString.h"
#include "records/Goods.h"
#include "records/equipment/UserEquipment.h"
#include "records/profile/UserData.h"

COMPONENT(GoodChip);

// False for a good without an event of its own.
static bool WithEventOf(int itemID, auto use) {
    switch (itemID) {
        case Goods::Gold: use(UserData->HandleMoneyChange); break;
        case Goods::Diamond: use(UserData->HandleJewelChange); break;
        case Goods::Honor: use(UserData->HandleStatChange); break;
        case Goods::Crystal: use(UserData->HandleCrystalChange); break;
        case Goods::Dice: use(UserData->HandleDiceChange); break;
        case Goods::EnchantStone: use(UserEquipment->HandleEnchantStoneChange); break;
        default: return false;
    }
    return true;
}

void GoodChip::Bind(Binder& bind) {
    layout::GoodChip::Bind(bind);
    bind("item", _itemID);
    bind("plain", _isPlain);
    if (_itemID) SetImage();
}

void GoodChip::SetGood(int itemID) {
    DeleteHandle();
    _itemID = itemID;
    SetImage();
    if (IsActive()) Enabled();
}

void GoodChip::Enabled() {
    if (!_itemID || !UserData) return;
    AddHandle();
    SetCount();
}

void GoodChip::Disabled() { DeleteHandle(); }

void GoodChip::AddHandle() {
    if (!WithEventOf(_itemID, [this](auto& change) { change += {this, &GoodChip::SetCount}; }))
        UserData->HandleGoodChange += {this, &GoodChip::GoodChangeCount};
}

void GoodChip::DeleteHandle() {
    if (!UserData || !UserEquipment) return;  // they have gone with a logout
    if (!WithEventOf(_itemID, [this](auto& change) { change -= this; })) UserData->HandleGoodChange -= this;
}

void GoodChip::GoodChangeCount(int itemNum, float) {
    if (itemNum == _itemID) SetCount();
}

void GoodChip::SetCount() {
    double owned = Goods::Owned(_itemID);
    text = _isPlain ? ToFixed(owned, 0) : Extension::ToMoneyStringCount(owned);
}
