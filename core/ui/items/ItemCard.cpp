#include "core/ui/items/ItemCard.h"

#include "core/ui/items/UI_ItemInfoSetting.h"
#include "core/ui/items/UI_StarCountItem.h"
#include "core/ui/widgets/UIImageAnimation.h"

COMPONENT(ItemCard);

using Define::ItemType;

void Define::Util::SetRewardImageSize(Object& picture, ItemType itemType, EnumEquipmentType equipmentType) {
    bool isWeapon = equipmentType == EnumEquipmentType::Weapon;  // drawn upright, shown across the corners
    float inset = 0.15f, raised = 0.04f;                         // shares of the frame; the count stands below
    bool fillsFrame = itemType == ItemType::Partner || itemType == ItemType::Skill || itemType == ItemType::Costume;
    if (isWeapon || fillsFrame) {
        inset = 0.08f;
        raised = 0;
    }
    auto& [across, down] = picture.box.axes;
    across.near = across.far = Box::Length::Share(inset);
    down.near = Box::Length::Share(inset - raised);
    down.far = Box::Length::Share(inset + raised);
    picture.rotation = isWeapon ? -45 : 0;
}

bool ItemCard::SetItem(int itemID) {
    auto item = catalog->FindItem(itemID);
    if (item) Show(*item, IsCountryGood(itemID) ? std::to_string(firstCountryGood) : "");
    return item.has_value();
}

void ItemCard::Show(const Catalog::Item& item, string_view sprite) {
    object.box.frame.name = item.ItemType == ItemType::Skill ? "SkillFrame01" : "Frame_" + item.Grade;
    _itemInfoSetting->itemNumber = item.ItemID;
    _itemStarCountItem->SetActive(item.ItemStar > 0);
    _itemStarCountItem->SetGradeStar(item.ItemStar);

    Define::Util::SetRewardImageSize(_itemImage->object, item.ItemType, item.EquipmentType);
    _animationImage->Stop();
    string& picture = _itemImage->sprite.name;
    if (!sprite.empty()) picture = sprite;
    else if (item.ItemType == ItemType::Partner) _animationImage->SetSpriteImage(Text("{0}_IDLE", item.ItemID));
    else if (item.ItemType == ItemType::Costume) picture = Text("{0}_Slot", item.ItemID);
    else picture = std::to_string(item.ItemID);
}
