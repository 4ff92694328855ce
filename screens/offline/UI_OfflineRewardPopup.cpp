/*
 * Shows a list of rewards with the time in which they were earned. SetOfflineReward draws just
 * what it is given, while AddOfflineReward keeps running totals and draws those, so several
 * absences can share one window.
 */
#include "screens/offline/UI_OfflineRewardPopup.h"

#include "core/ui/items/UI_RewardItem.h"
#include "core/util/TimeText.h"
#include "records/Amounts.h"
#include "server/data/ConstValue.h"

COMPONENT(UI_OfflineRewardPopup);

void UI_OfflineRewardPopup::SetOfflineReward(const Map<int, float>& rewardItems, double offlineTime) {
    float most = Chart::ConstValue->GetValue(Const::CONST_OFFLINE_MAX_OFFLINETIME);
    timeText->text = Define::Util::GetTimeToString(offlineTime, true);
    // The limit is in seconds and is named in hours: 28800 would read as 8.
    if (offlineTime >= most) timeText->text += Text(" (한 번에 최대 {0}시간)", most / 3600);
    _items.Fill(rewardItems, [](auto& item, auto& reward) { item.SetItem(reward.first, reward.second); });
}

void UI_OfflineRewardPopup::SetPowerSaveReward(const Map<int, float>& rewardItems, double powerSaveTime) {
    SetOfflineReward(rewardItems, powerSaveTime);
    titleText->text = "절전모드 획득 보상";
    contentText->text = "절전모드 중 획득한 아이템 목록입니다.";
    // Written again after SetOfflineReward, which may have added the note about the offline limit
    // to it.
    timeText->text = Define::Util::GetTimeToString(powerSaveTime);
}

void UI_OfflineRewardPopup::AddOfflineReward(const Map<int, float>& rewardItems, double offlineTime) {
    // An item that is new to the totals gets its entry here before the count is added.
    for (auto [itemID, count] : rewardItems) Gain(_rewards[itemID], count);
    // The time is stored and shown in one step: 600 seconds and then 900 show as 1500.
    SetOfflineReward(_rewards, _time += offlineTime);
}
