/*
 * Runs one timer for each ad buff and raises OffAdsBuff when it ends. Once the ads are bought off,
 * no timer starts and one still waiting ends silently.
 */
#include "records/profile/AdsBuffManager.h"

#include "core/Above.h"
#include "records/profile/UserData.h"

COMPONENT(AdsBuffManager);

void AdsBuffManager::OnAdsBuffAction(AdsType adsType, double remainTime) {
    if (adsType == AdsType::NONE || UserData->IsAdsPurchase) return;
    Timer& timer = adsBuffs[size_t(adsType)];
    // A running timer is not extended. Past its end a new one may start even if the old routine
    // has not woken yet; stopping that one keeps it from reporting the new buff as over.
    if (timer.running.IsRunning() && Clock::KoreaNow() < timer.end) return;
    timer.running.Stop();
    timer.end = Clock::KoreaNow().AddSeconds(remainTime);
    timer.running = AwaitEnd(adsType, timer.end);
}

Routine AdsBuffManager::AwaitEnd(AdsType adsType, DateTime end) {
    co_await Until([end] { return Clock::KoreaNow() >= end; });
    // Asked again because the purchase may have come during the wait.
    if (!UserData->IsAdsPurchase) OffAdsBuffAction(adsType);
}

// Who was away as it ended is not welcomed back with a loss.
void AdsBuffManager::OffAdsBuffAction(AdsType adsType) {
    constexpr double longestFrame = 1;
    OffAdsBuff(adsType);
    // True only if the end is noticed within a second: 0.02 seconds late passes, ten minutes late
    // does not.
    Above::Grown(Clock::KoreaNow() < adsBuffs[size_t(adsType)].end.AddSeconds(longestFrame));
}

void AdsBuffManager::FollowProfile() {
    for (auto type : {AdsType::ATTACK, AdsType::HP, AdsType::GOLD, AdsType::EXP}) {
        // A timer left running would make OnAdsBuffAction return early and keep the old end.
        adsBuffs[size_t(type)].running.Stop();
        if (UserData->GetIsAdsBuffOn(type)) OnAdsBuffAction(type, UserData->GetAdsBuffRemainTime(type));
    }
}
