#pragma once
#include "services/Ads.h"

// The one door to ads. The game's rewards all go through ShowAds; the caller checks his own limits first.
class RewardedAdManager : public Singleton<RewardedAdManager> {
public:
    Event<> OnAdLoadedEvent, OnAdFailedToLoadEvent, OnAdOpeningEvent, OnAdFailedToShowEvent, OnAdClosedEvent;
    Event<> OnUserEarnedRewardEvent;

    // The reward is paid in a later frame and then saved, or never: when the ad is closed early, is still loading,
    // or a newer request has taken its place. The end of a dungeon may close the window meanwhile, so who asks is a
    // manager or a window of the scene, which is only hidden.
    void ShowAds(string_view adsName, Action<> HandleGetRewardAction);
    static bool HasPaidToday();  // an ad, on this device
    static string Sign();        // for the button that asks. Who has paid to see no ads gets none
    Routine RequestAndLoadRewardedInterstitialAd();
    void UserChoseToWatchRewardedAd() { Watch(Format::RewardedInterstitial); }

    // OtherAds.cpp: what the kit offers besides.
    bool IsAppOpenAdAvailable() const;
    void ShowAppOpenAd();

    // Nothing in the game calls these yet.
    void RequestBannerAd();
    void DestroyBannerAd() { Ads::Destroy(Format::Banner); }
    void RequestAndLoadInterstitialAd();
    void ShowInterstitialAd() { Present(Format::Interstitial); }
    void DestroyInterstitialAd() { Ads::Destroy(Format::Interstitial); }
    void RequestAndLoadRewardedAd() { Request(Format::Rewarded); }
    Routine RequestRewardedAd();  // it tells neither the log nor the hooks
    Routine CoRequestAd();
    void ShowRewardedAd() { Present(Format::Rewarded); }
    void UserChoseToWatchAd() { Watch(Format::Rewarded); }
    void RequestRewardedInterstitialAd() { Request(Format::RewardedInterstitial); }
    void ShowRewardedInterstitialAd() { Present(Format::RewardedInterstitial); }
    Routine RequestAndLoadAppOpenAd();
    void DestroyAppOpenAd() { Ads::Destroy(Format::AppOpen); }
    Routine OpenAdInspector();
    void LoadConsentScene() { Ads::OpenConsent(); }

    // OtherAds.cpp: other ways to the reward that was last asked for.
    void HandleUserEarnedReward();
    void AddAdsRewardCount() {}
    void GetAdsReward() {}
    void FailAdsGet();
    Routine CoGetFailedReward();
    Routine CoFailedPopup();
    Routine CoFailedPopup(int failedCount);
    Routine CoWaitAdsRequestTime();

private:
    using Format = Ads::Format;

    void Created() override;
    void Started() override { StartKit(); }
    Routine StartKit();
    Routine OnAppStateChanged(Ads::AppState state);
    void OnEarned(Format format);
    static string_view NameOf(Format format);
    static Later<string> Load(Format format);
    Later<bool> Request(Format format);  // loads it, and tells the log and the hooks
    void Watch(Format format);           // for the reward
    void Present(Format format);         // only to be seen
    Routine PayAfterCountdown();
    Routine CoGetReward();
    void Pay();

    string _adsName;
    Action<> HandleUserGetReward;
    bool curVideoCompleteReward = false;
    bool isWaiting = false;  // a request has found no ad: the next such is paid after a wait
    bool _isOnlyPresented = false;
    int requestFailedCount = 0;
    DateTime appOpenExpireTime;
};
