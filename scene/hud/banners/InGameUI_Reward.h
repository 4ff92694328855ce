#pragma once
#include "scene/hud/banners/InGameUI_Reward.layout.h"
#include "tables/quests/Quest.h"

// An amount under a turning glow. Its picture is the same for every item.
class UI_RewardItemSlot : public layout::UI_RewardItemSlot {
public:
    void SetItem(int itemID, double itemCount);
    void StartTweenAnim();
    void StopTweenAnim() { Tween::Stop(object); }
};

// A strip of rewards that shows for a second and stops nothing.
class InGameUI_Reward : public layout::InGameUI_Reward {
public:
    // Nothing in the game calls these yet.
    void StartAciton(const Map<int, double>& rewardItems);
    void StartAciton(const decltype(Chart::Quest::Item::RewardItem)& rewardItems);
    void HideUI();
    void StopItem();

private:
    void Unfold();
    Routine FadeOut(float delay);
};
