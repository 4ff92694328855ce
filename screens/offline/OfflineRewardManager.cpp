#include "screens/offline/OfflineRewardManager.h"

#include "core/ui/UIManager.h"
#include "core/util/TimeText.h"
#include "records/account/UserServerData.h"
#include "records/partner/UserPartner.h"
#include "records/profile/UserData.h"
#include "screens/offline/UI_OfflineRewardPopup.h"
#include "screens/rewards/RewardManager.h"
#include "server/BackendManager.h"
#include "server/Hooks.h"
#include "server/data/ConstValue.h"

COMPONENT(OfflineRewardManager);

constexpr double shortestClosure = 60, shortestPause = 3 * 60;  // seconds; no more than these earn nothing

static double Capped(double seconds) {
    return std::min<double>(seconds, Chart::ConstValue->GetValue(Const::CONST_OFFLINE_MAX_OFFLINETIME));
}

void OfflineRewardManager::Created() {
    Above::InGameStart += {this, [this] { _measuring = CheckOfflineTime(); }};
    Above::OnSaveStamped += {this, [this] {
        if (_absentSince) UserServerData->UpdateLastSaveTime(_absentSince->ToString());
    }};
    Device::OnPause += {this, &OfflineRewardManager::OnPause};
}

Routine OfflineRewardManager::CheckOfflineTime() {
    _hasPlayBegun = false;
    DateTime lastSave = Util::ToDateTime(UserServerData->LastSaveTime);
    _backAt = Clock::KoreaNow();
    _absentSince = lastSave == DateTime() ? _backAt : lastSave;
    if (co_await Backend->WaitForServerTime() && Absence() <= shortestClosure) EndAbsence();
}

Routine OfflineRewardManager::GetOfflineRewardFromGameStart() {
    _hasPlayBegun = true;
    if (_measuring.IsRunning()) co_await _measuring;
    Settle(shortestClosure);
}

void OfflineRewardManager::OnPause(bool isPaused) {
    _isPaused = isPaused;
    if (Game::scene != Scenes::stage) return;
    if (!isPaused) return void(GetPauseReward());
    _absentSince = Clock::KoreaNow().AddSeconds(-Absence());  // it goes on from what is still owed
    _backAt.reset();
}

Routine OfflineRewardManager::GetPauseReward() {
    if (co_await Backend->CheckNowTime() && _hasPlayBegun) Settle(shortestPause);
}

double OfflineRewardManager::Absence() const {
    return _absentSince ? std::floor(_backAt.value_or(Clock::KoreaNow()) - *_absentSince) : 0;
}

// When the game has gone to the background meanwhile, the next one begins.
void OfflineRewardManager::EndAbsence() {
    _absentSince = _backAt = std::nullopt;
    if (_isPaused) _absentSince = Clock::KoreaNow();
}

float OfflineRewardManager::GetMonsterKillTime(double offlineTime) {
    return float(Capped(offlineTime)) * Chart::ConstValue->GetValue(Const::CONST_OFFLINE_MONSTER_COUNT);
}

// The window only shows it: to close the game over it loses nothing.
void OfflineRewardManager::Settle(double shortest) {
    if (Backend->IsErrorOccured()) return;  // the next start pays it
    double seconds = Absence();
    EndAbsence();
    float kills = GetMonsterKillTime(seconds);
    if (seconds <= shortest || kills <= 0) return;
    Map<int, float> rewards = RewardManager::instance->GetRewardItem(GetOfflineRewardItem(kills), false);
    UserData->AddAdsKillCount(kills);
    UserPartner->UpdateMonsterKill(kills);
    Backend->UpdateAllGameData();
    if (!isPowerSaving) UI->ShowPopupNewUI<UI_OfflineRewardPopup>()->SetOfflineReward(rewards, Capped(seconds));
}
