#include "screens/offline/UI_OfflineRewardPopup.h"

#include "core/ui/items/UI_RewardItem.h"
#include "core/util/TimeText.h"

COMPONENT(UI_OfflineRewardPopup);

void UI_OfflineRewardPopup::SetOfflineReward(const Map<int, float>& rewardItems, double offlineTime) {
    timeText->text = Define::Util::GetTimeToString(offlineTime, true);
    _items.Fill(rewardItems, [](auto& item, auto& reward) { item.SetItem(reward.first, reward.second); });
}
