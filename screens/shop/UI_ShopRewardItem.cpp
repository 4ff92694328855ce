#include "screens/shop/UI_ShopRewardItem.h"

#include "core/util/NumberToString.h"

COMPONENT(UI_ShopRewardItem);

void UI_ShopRewardItem::SetUI(int itemNum, double count) {
    SetActive(SetItem(itemNum));
    _itemCountText->text = Extension::FormatCurrencyNumber(count);
}

void UI_ShopRewardItem::SetPassUI(string_view itemNum) {
    Catalog::Item pass{};
    pass.ItemType = Define::ItemType::Goods;
    pass.EquipmentType = Define::EnumEquipmentType::None;
    pass.Grade = "A";
    Show(pass, itemNum);
}
