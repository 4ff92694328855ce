#pragma once

// The one door to rewarded ads. The caller checks his own limits first.
class RewardedAdManager : public Singleton<RewardedAdManager> {
public:
    // The reward is paid in a later frame and then saved, or never: when the ad is closed early, is still loading,
    // or a newer request has taken its place. It may come after its window was closed.
    void ShowAds(string_view adsName, Action<> HandleGetRewardAction);

private:
    void Created() override;
    void Started() override { Load(); }
    void Load();
    Routine RequestAndLoadRewardedInterstitialAd();
    Routine WithoutAd();
    Routine CoGetReward();

    Action<> HandleUserGetReward;
    bool _isStarted = false, _isEarned = false;
    bool _isWaiting = false;  // a request has found no ad: the next such is paid after a wait
    Routine _loading;
};
