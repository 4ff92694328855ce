#include "core/ui/items/ItemCard.h"

#include "core/ui/items/UI_ItemInfoSetting.h"
#include "core/ui/items/UI_StarCountItem.h"
#include "core/ui/widgets/UIImageAnimation.h"

COMPONENT(ItemCard);

using Define::ItemType;

bool ItemCard::SetItem(int itemID) {
    auto item = catalog->FindItem(itemID);
    if (item) Show(*item, IsCountryGood(itemID) ? std::to_string(firstCountryGood) : "");
    return item.has_value();
}

void ItemCard::Show(const Catalog::Item& item, string_view sprite) {
    object.box.frame.name = item.ItemType == ItemType::Skill && !isPlain ? "SkillFrame01" : "Frame_" + item.Grade;
    _itemInfoSetting->itemNumber = item.ItemID;
    _itemStarCountItem->SetActive(item.ItemStar > 0 && !isPlain);
    _itemStarCountItem->SetGradeStar(item.ItemStar);

    Define::Util::SetRewardImageSize(_itemImage->object, item.ItemType, item.EquipmentType);
    _animationImage->Stop();
    string& picture = _itemImage->sprite.name;
    if (!sprite.empty()) picture = sprite;
    else if (item.ItemType == ItemType::Partner) _animationImage->SetSpriteImage(Text("{0}_IDLE", item.ItemID));
    else if (item.ItemType == ItemType::Costume) picture = Text("{0}_Slot", item.ItemID);
    else picture = std::to_string(item.ItemID);
    if (isPlain) _animationImage->StopAtFirst();
}
