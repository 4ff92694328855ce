// The formats of ad that no feature uses yet, and the other ways to answer a request that found none.
#include "core/ui/AlarmManager.h"
#include "screens/ads/RewardedAdManager.h"

constexpr double APPOPEN_TIMEOUT = 4 * 3600;

Later<bool> RewardedAdManager::Request(Format format) {
    string fault = co_await Load(format);
    if (fault.empty()) {
        Log(Text("{0} ad loaded.", NameOf(format)));
        OnAdLoadedEvent();
    } else {
        Log(Text("{0} ad failed to load with error: {1}", NameOf(format), fault));
        ++requestFailedCount;
        OnAdFailedToLoadEvent();
    }
    co_return fault.empty();
}

void RewardedAdManager::Present(Format format) {
    if (!Ads::CanShow(format)) return Log(Text("{0} ad is not ready yet.", NameOf(format)));
    _isOnlyPresented = true;
    Ads::Show(format);
}

void RewardedAdManager::RequestBannerAd() {
    DestroyBannerAd();
    Request(Format::Banner);
}

void RewardedAdManager::RequestAndLoadInterstitialAd() {
    DestroyInterstitialAd();
    Request(Format::Interstitial);
}

Routine RewardedAdManager::RequestRewardedAd() { co_await Load(Format::Rewarded); }

Routine RewardedAdManager::CoRequestAd() {
    Log("RequestAd");
    co_await NextFrame();
    RequestRewardedAd();
}

Routine RewardedAdManager::RequestAndLoadAppOpenAd() {
    DestroyAppOpenAd();
    if (co_await Request(Format::AppOpen)) appOpenExpireTime = Clock::UtcNow().AddSeconds(APPOPEN_TIMEOUT);
}

bool RewardedAdManager::IsAppOpenAdAvailable() const {
    return Ads::CanShow(Format::AppOpen) && Clock::UtcNow() < appOpenExpireTime;
}

void RewardedAdManager::ShowAppOpenAd() {
    if (IsAppOpenAdAvailable()) Present(Format::AppOpen);
}

Routine RewardedAdManager::OnAppStateChanged(Ads::AppState state) {
    Log(Text("App State is {0}", ToText(state)));
    co_await NextFrame();
    if (state == Ads::AppState::Foreground) ShowAppOpenAd();
}

Routine RewardedAdManager::OpenAdInspector() {
    string fault = co_await Ads::OpenInspector();
    Log(fault.empty() ? "The ad inspector has opened." : "The ad inspector did not open: " + fault);
}

void RewardedAdManager::HandleUserEarnedReward() {
    Log(_adsName + "번 광고 시청 완료");
    Pay();
}

void RewardedAdManager::FailAdsGet() {
    if (HandleUserGetReward) PayAfterCountdown();
}

Routine RewardedAdManager::CoGetFailedReward() {
    co_await NextFrame();
    requestFailedCount = 0;
    FailAdsGet();
}

Routine RewardedAdManager::CoFailedPopup() {
    co_await NextFrame();
    Announce("광고를 불러오는 중입니다. 잠시 후 다시 시도해 주세요.");
}

Routine RewardedAdManager::CoFailedPopup(int failedCount) {
    co_await NextFrame();
    Announce(Text("광고를 불러오는 데 실패했습니다. 3회 실패 시 보상을 받을 수 있습니다. ({0}/3)", failedCount));
}

Routine RewardedAdManager::CoWaitAdsRequestTime() {
    isWaiting = true;
    co_await Seconds(3);
    isWaiting = false;
}
