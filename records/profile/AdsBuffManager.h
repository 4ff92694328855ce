#pragma once
#include "core/defs/Kinds.h"

// Tells when an ad buff runs out. Its timers go by the clock: a buff knows neither the game's speed nor its pauses.
class AdsBuffManager : public Singleton<AdsBuffManager> {
public:
    Event<AdsType> OffAdsBuff;
    Event<> OnRefresh;  // the player has bought his way out of the ads

    void OnAdsBuffAction(AdsType adsType, double remainTime);  // nothing while that buff has a timer
    void OffAdsBuffAction(AdsType adsType);
    void Refesh() { OnRefresh(); }
    void FollowProfile();  // one that has just been loaded: the timers of the last one end

private:
    struct Timer {
        DateTime end;
        Routine running;
    };

    Routine AwaitEnd(AdsType adsType, DateTime end);

    Timer adsBuffs[size_t(AdsType::NONE)];
};
