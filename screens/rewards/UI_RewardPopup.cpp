#include "screens/rewards/UI_RewardPopup.h"

#include "core/res/SoundManager.h"
#include "core/ui/items/UI_RewardItem.h"

COMPONENT(UI_RewardPopup);

void UI_RewardPopup::ShowPopup(const Map<int, float>& itemLists) {
    _items.Fill(itemLists, [](auto& item, auto& reward) { item.SetItem(reward.first, reward.second); });
    SoundManager::instance->PlaySound("ItemGetSound");
    object.alpha = 0;
    Tween::Fade(object, 1, 0.1f, {.realTime = true});
}
