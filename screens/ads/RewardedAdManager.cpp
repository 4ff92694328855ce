#include "screens/ads/RewardedAdManager.h"

#include "core/ui/AlarmManager.h"
#include "core/ui/UIManager.h"
#include "records/profile/UserData.h"
#include "screens/ads/UI_AdsRequestFailPopup.h"
#include "server/BackendManager.h"
#include "services/Ads.h"

COMPONENT(RewardedAdManager);

void RewardedAdManager::Created() {
    Ads::OnEarned += {this, [this] {
        _isEarned = true;
        Load();
    }};
    Ads::OnClosed += {this, [this] { CoGetReward(); }};
    Ads::OnFailedToShow +=
        {this, [](string fault) { Log("Rewarded intersitial ad failed to show with error: " + fault); }};
}

void RewardedAdManager::ShowAds(string_view adsName, Action<> HandleGetRewardAction) {
    Log(Text("{0}광고 보기 요청", adsName));
    HandleUserGetReward = std::move(HandleGetRewardAction);
    if (UserData->IsAdsPurchase) {
        _isEarned = true;
        CoGetReward();
    } else if (Ads::CanShow()) {
        Ads::Show();
    } else {
        WithoutAd();
    }
}

void RewardedAdManager::Load() {
    if (!_loading.IsRunning()) _loading = RequestAndLoadRewardedInterstitialAd();
}

Routine RewardedAdManager::RequestAndLoadRewardedInterstitialAd() {
    if (!_isStarted) _isStarted = co_await Ads::Start();
    if (co_await Ads::Load()) _isWaiting = false;
}

Routine RewardedAdManager::WithoutAd() {
    Announce("광고를 불러오는 중입니다. 잠시만 기다려주세요.");
    _isWaiting = !_isWaiting;
    bool isFirstMiss = _isWaiting;
    Load();
    if (isFirstMiss) co_return;
    co_await UI->ShowPopupNewUI<UI_AdsRequestFailPopup>()->OnFailPopup();
    _isEarned = true;
    CoGetReward();
}

Routine RewardedAdManager::CoGetReward() {
    co_await NextFrame();
    if (!std::exchange(_isEarned, false)) co_return;
    if (Action<> reward = std::exchange(HandleUserGetReward, nullptr)) reward();
    Backend->UpdateAllGameData();
}
