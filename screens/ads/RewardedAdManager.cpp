#include "screens/ads/RewardedAdManager.h"

#include "core/ui/AlarmManager.h"
#include "core/ui/UIManager.h"
#include "records/profile/UserData.h"
#include "screens/ads/UI_AdsRequestFailPopup.h"
#include "server/BackendManager.h"
#include "services/Settings.h"

COMPONENT(RewardedAdManager);

constexpr struct {
    string_view name, unit;
} formats[] = {{"Rewarded intersitial", "adUnit"},
               {"Rewarded", "rewardedAdUnit"},
               {"Interstitial", "interstitialAdUnit"},
               {"App open", "appOpenAdUnit"},
               {"Banner", "bannerAdUnit"}};

string_view RewardedAdManager::NameOf(Format format) { return formats[int(format)].name; }

Later<string> RewardedAdManager::Load(Format format) {
    return Ads::Load(format, Settings::GetString(formats[int(format)].unit), Settings::GetString("adKeyword"));
}

void RewardedAdManager::Created() {
    Ads::OnOpened += {this, [this](Format format) {
        if (format != Format::RewardedInterstitial) Log(Text("{0} ad opening.", NameOf(format)));
        OnAdOpeningEvent();
    }};
    Ads::OnClosed += {this, [this](Format format) {
        if (format != Format::RewardedInterstitial) Log(Text("{0} ad closed.", NameOf(format)));
        OnAdClosedEvent();
        CoGetReward();
    }};
    Ads::OnEarned += {this, &RewardedAdManager::OnEarned};
    Ads::OnImpression += {this, [](Format format) { Log(Text("{0} ad recorded an impression.", NameOf(format))); }};
    Ads::OnClick += {this, [](Format format) { Log(Text("{0} ad recorded a click.", NameOf(format))); }};
    Ads::OnFailedToShow += {this, [this](Format format, string fault) {
        Log(Text("{0} ad failed to show with error: {1}", NameOf(format), fault));
        if (format != Format::RewardedInterstitial) OnAdFailedToShowEvent();
    }};
    Ads::OnPaid += {this, [](Format format, string currency, int64_t value) {
        Log(Text("{0} ad received a paid event. (currency: {1}, value: {2}", NameOf(format), currency, value));
    }};
    Ads::OnAppStateChanged += {this, [this](Ads::AppState state) { OnAppStateChanged(state); }};
}

Routine RewardedAdManager::StartKit() {
    Ads::Configuration configuration{.pausesApp = true};
    configuration.testDevices = {"SIMULATOR", Settings::GetString("adTestDevice")};
    if (co_await Ads::Start(configuration)) Log("Initialization complete.");
}

void RewardedAdManager::ShowAds(string_view adsName, Action<> HandleGetRewardAction) {
    Log(Text("{0}광고 보기 요청", adsName));
    _adsName = adsName;
    HandleUserGetReward = std::move(HandleGetRewardAction);
    if (UserData->IsAdsPurchase) {
        curVideoCompleteReward = true;
        CoGetReward();
    } else if (Ads::IsLoaded(Format::RewardedInterstitial)) {
        UserChoseToWatchRewardedAd();
    } else {
        Announce("광고를 불러오는 중입니다. 잠시만 기다려주세요.");
        isWaiting = !isWaiting;
        if (isWaiting) RequestAndLoadRewardedInterstitialAd();
        else PayAfterCountdown();
    }
}

string RewardedAdManager::Sign() { return UserData->IsAdsPurchase ? "" : "<sprite=sign-ads> "; }

Routine RewardedAdManager::RequestAndLoadRewardedInterstitialAd() {
    Log("Requesting Rewarded Interstitial ad.");
    if ((co_await Load(Format::RewardedInterstitial)).empty()) Log("Rewarded interstitial ad loaded.");
}

void RewardedAdManager::Watch(Format format) {
    if (!Ads::CanShow(format)) return;
    _isOnlyPresented = false;
    Ads::Show(format);
}

void RewardedAdManager::OnEarned(Format format) {
    if (_isOnlyPresented) {
        Log(Text("{0} ad granted a reward.", NameOf(format)));
        OnUserEarnedRewardEvent();
        if (format == Format::RewardedInterstitial) return;
    }
    curVideoCompleteReward = true;
    if (format == Format::Rewarded) RequestRewardedAd();
    else RequestAndLoadRewardedInterstitialAd();
}

Routine RewardedAdManager::PayAfterCountdown() {
    co_await UI->ShowPopupNewUI<UI_AdsRequestFailPopup>()->OnFailPopup();
    co_await NextFrame();  // the game runs again
    Pay();
}

Routine RewardedAdManager::CoGetReward() {
    co_await NextFrame();
    if (std::exchange(curVideoCompleteReward, false)) Pay();
}

static const string dayPaid = "AdPaid";

bool RewardedAdManager::HasPaidToday() { return Prefs::GetInt(dayPaid) == Clock::KoreaNow().DayNumber(); }

void RewardedAdManager::Pay() {
    if (!UserData->IsAdsPurchase) Prefs::SetInt(dayPaid, Clock::KoreaNow().DayNumber());
    if (Action<> reward = std::exchange(HandleUserGetReward, nullptr)) reward();
    Backend->UpdateAllGameData();
}
