#include "screens/offline/OfflineRewardManager.h"

#include "core/ui/UIManager.h"
#include "core/util/TimeText.h"
#include "records/account/UserServerData.h"
#include "records/guild/MyGuild.h"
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
    _lastFrame = Clock::SteadySeconds();
    if (Game::scene != Scenes::stage) return;
    if (isPaused) BeginAbsence(Clock::KoreaNow());
    else GetPauseReward();
}

// A computer that falls asleep tells nobody: only the clock has moved on between two frames.
void OfflineRewardManager::Update() {
    double now = Clock::SteadySeconds(), passed = now - std::exchange(_lastFrame, now);
    if (passed <= shortestPause || Game::scene != Scenes::stage) return;
    BeginAbsence(Clock::KoreaNow().AddSeconds(-passed));
    GetPauseReward();
}

// It goes on from what is still owed.
void OfflineRewardManager::BeginAbsence(DateTime when) {
    if (_absentSince && !_backAt) return;
    _absentSince = when.AddSeconds(-Absence());
    _backAt.reset();
}

// The new day comes first: it would take back what is done before it.
Routine OfflineRewardManager::GetPauseReward() {
    Backend->AttendanceCheck();
    MyGuild->HearNews();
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
    Above::Grown(false);  // an ad buff may have run out meanwhile
    Map<int, float> rewards = RewardManager::instance->GetRewardItem(GetOfflineRewardItem(kills), false);
    UserData->AddAdsKillCount(kills);
    UserPartner->UpdateMonsterKill(kills);
    Backend->UpdateAllGameData();
    if (isPowerSaving) return;
    if (!_unread || !_unread->IsActive()) _unread = UI->ShowPopupNewUI<UI_OfflineRewardPopup>();
    _unread->AddOfflineReward(rewards, Capped(seconds));
}
