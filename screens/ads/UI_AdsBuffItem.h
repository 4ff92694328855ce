#pragma once
#include "core/defs/Define.h"
#include "screens/ads/UI_AdsBuffItem.layout.h"

// One of the four buffs that an ad switches on for half an hour, and that kills raise.
class UI_AdsBuffItem : public layout::UI_AdsBuffItem {
public:
    AdsType _adsType = AdsType::ATTACK;

    static Sprite IconOf(AdsType type);
    void SetUI();
    void OnHandleAdsButton();
    void OnHandleLevelUp();

private:
    bool IsFree() const;
    void SwitchOn();
};
