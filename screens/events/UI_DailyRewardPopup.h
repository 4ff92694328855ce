#pragma once
#include "screens/events/UI_DailyRewardPopup.layout.h"

// The hub of daily rewards and timed events. It decides on its tabs when it is made, so that no page goes from under
// the player's finger; only that of the hot deals is decided anew at each opening.
class UI_DailyRewardPopup : public layout::UI_DailyRewardPopup {
public:
    // The first of EventHub::Pages(); the others go by number.
    enum RewardContents : int { Daily, None, FirstPurchase };

    void OnTab(int page);
    void SetToggleContents(RewardContents index);
    void SetMenuButton(int page);  // decides anew whether it is offered
    void ClosePopupUI() override;
    void RefreshUI() override { RefreshTabs(); }

    // Nothing in the game calls these yet.
    void SetSummberEventMenuButtonItem();  // ties the summer tab to the end of the week event's exchange
    void SetEquipSpawnEventMenuButtonItem() {}

private:
    void Created() override;
    void Shown() override;
    void OnReward(int page);
    void RefreshTabs();
    bool RefuseWhileSpinning() const;

    RewardContents nowContent = Daily;
    Map<int, Ref<Object>> _panels;  // each is made when it is first chosen
};
