#pragma once
#include "screens/rewards/UI_RewardPopup.layout.h"

// The band of what the player has just been given. It grants nothing.
class UI_RewardPopup : public layout::UI_RewardPopup {
public:
    void ShowPopup(const Map<int, float>& itemLists);
};
