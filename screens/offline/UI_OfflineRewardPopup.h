#pragma once
#include "screens/offline/UI_OfflineRewardPopup.layout.h"

// Shows what the player has been given for his time away.
class UI_OfflineRewardPopup : public layout::UI_OfflineRewardPopup {
public:
    void SetOfflineReward(const Map<int, float>& rewardItems, double offlineTime);
    void SetPowerSaveReward(const Map<int, float>& rewardItems, double powerSaveTime);
    void AddOfflineReward(const Map<int, float>& rewardItems, double offlineTime);  // to what it shows already

private:
    Map<int, float> _rewards;
    double _time = 0;
};
