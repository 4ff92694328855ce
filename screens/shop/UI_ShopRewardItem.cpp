/*
 * Fills a reward card with an item's picture and count, and fits the picture to the kind of item.
 */
#include "screens/shop/UI_ShopRewardItem.h"

#include "core/ui/items/PictureSize.h"
#include "core/ui/widgets/UIImageAnimation.h"
#include "core/util/NumberToString.h"

COMPONENT(UI_ShopRewardItem);

void UI_ShopRewardItem::SetUI(int itemNum, double count) {
    using Define::ItemType, Define::EnumEquipmentType;
    SetActive(SetItem(itemNum));
    _itemCountText->text = Extension::FormatCurrencyNumber(count);
    auto item = catalog->FindItem(itemNum);
    // An item that the catalogue lacks has no type to size its picture by, so only the count is
    // set.
    if (!item) return;
    _animationImage->StopAtFirst();
    Object& picture = _itemImage->object;
    // Equipment is sized by its own type. Costumes and skills keep the size they have; partners
    // get theirs, and whatever remains is sized as goods.
    if (item->EquipmentType != EnumEquipmentType::None)
        Define::Util::SetRewardImageSizeVer02(picture, item->EquipmentType);
    else if (item->ItemType != ItemType::Costume && item->ItemType != ItemType::Skill)
        Define::Util::SetShopRewardItemSize(picture,
                                            item->ItemType == ItemType::Partner ? ItemType::Partner : ItemType::Goods);
}

void UI_ShopRewardItem::SetPassUI(string_view itemNum) {
    Catalog::Item pass{};
    pass.ItemType = Define::ItemType::Goods;
    pass.EquipmentType = Define::EnumEquipmentType::None;
    pass.Grade = "A";
    Show(pass, itemNum);
}
