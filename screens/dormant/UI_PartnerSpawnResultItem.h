#pragma once
#include "screens/dormant/UI_PartnerSpawnResultItem.layout.h"

// An officer by a still picture, and whether he is new.
class UI_PartnerSpawnResultItem : public layout::UI_PartnerSpawnResultItem {
public:
    void SetUI(int itemID, const Sprite& itemSprite, string_view itemName, string_view grade);
};
