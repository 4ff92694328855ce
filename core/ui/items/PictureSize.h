#pragma once
#include "core/defs/Items.h"

// Fit an item's picture into the frame above it, whatever the frame's size. A kind without a rule is left as it is.
namespace Define::Util {

void SetRewardImageSize(Object& picture, ItemType itemType);
void SetRewardImageSize(Object& picture, EnumEquipmentType equipmentType);
void SetRewardImageSizeVer02(Object& picture, ItemType itemType);  // for small frames
void SetRewardImageSizeVer02(Object& picture, EnumEquipmentType equipmentType);
void SetShopRewardItemSize(Object& picture, ItemType itemType);

// Any item, as a card shows it.
void SetRewardImageSize(Object& picture, ItemType itemType, EnumEquipmentType equipmentType);

}
