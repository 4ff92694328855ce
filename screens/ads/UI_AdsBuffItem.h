#pragma once
#include "core/defs/Kinds.h"
#include "screens/ads/UI_AdsBuffItem.layout.h"

// One of the four buffs that an ad switches on for half an hour, and that kills raise.
class UI_AdsBuffItem : public layout::UI_AdsBuffItem {
public:
    AdsType _adsType = AdsType::ATTACK;

    static Sprite IconOf(AdsType type);
    void SetUI();
    void RefreshUI(AdsType adsType);  // when that is its own
    void ShowRemainTime();
    void UpdateMonsterCount();
    void OnHandleAdsButton();
    void OnHandleLevelUp();

    // Nothing in the game calls these yet.
    Routine CountDownInMinutes();  // the time in a shorter form, once a second

private:
    void Created() override;
    void Started() override;
    bool IsFree() const;
    void SwitchOn();
};
