#include "screens/offline/OfflineRewardManager.h"

#include "core/ui/UIManager.h"
#include "core/util/TimeText.h"
#include "records/Goods.h"
#include "records/account/UserServerData.h"
#include "records/partner/UserPartner.h"
#include "records/profile/UserData.h"
#include "screens/offline/UI_OfflineRewardPopup.h"
#include "server/BackendManager.h"
#include "server/Hooks.h"
#include "server/ServerClock.h"
#include "server/data/ConstValue.h"
#include "server/data/Formulas.h"
#include "tables/stages/Stage.h"

COMPONENT(OfflineRewardManager);

using Define::ExpressionType, Define::StatType;

constexpr double shortestClosure = 60, shortestPause = 3 * 60;  // seconds; no more than these earn nothing

static double Capped(double seconds) {
    return std::min<double>(seconds, Chart::ConstValue->GetValue("CONST_OFFLINE_MAX_OFFLINETIME"));
}

static float Ratio(StatType type) {
    float ratio = 1;
    Above::GetLordStat(type, ratio);
    return ratio;
}

void OfflineRewardManager::Created() {
    Above::InGameStart += {this, [this] { _measuring = CheckOfflineTime(); }};
    Above::StampSaveTime += {this, [this] {
                                 if (_absentSince) UserServerData->UpdateLastSaveTime(_absentSince->ToString());
                             }};
    Device::OnPause += {this, &OfflineRewardManager::OnPause};
}

Routine OfflineRewardManager::CheckOfflineTime() {
    DateTime lastSave = Util::ToDateTime(UserServerData->LastSaveTime);
    _absentSince = lastSave == DateTime() ? ServerClock::KoreaNow() : lastSave;
    if (co_await Backend->WaitForServerTime() && Absence() <= shortestClosure) EndAbsence();
}

Routine OfflineRewardManager::GetOfflineRewardFromGameStart() {
    if (_measuring.IsRunning()) co_await _measuring;
    Settle(shortestClosure);
}

void OfflineRewardManager::OnPause(bool isPaused) {
    _isPaused = isPaused;
    if (Game::scene != Scenes::stage) return;
    if (!isPaused) GetPauseReward();
    else if (!_absentSince) _absentSince = ServerClock::KoreaNow();
}

Routine OfflineRewardManager::GetPauseReward() {
    if (co_await Backend->WaitForServerTime()) Settle(shortestPause);
}

double OfflineRewardManager::Absence() const {
    return _absentSince ? std::floor(ServerClock::KoreaNow() - *_absentSince) : 0;
}

// When the game has gone to the background meanwhile, the next one begins.
void OfflineRewardManager::EndAbsence() {
    _absentSince.reset();
    if (_isPaused) _absentSince = ServerClock::KoreaNow();
}

float OfflineRewardManager::GetMonsterKillTime(double offlineTime) {
    return float(Capped(offlineTime)) * Chart::ConstValue->GetValue("CONST_OFFLINE_MONSTER_COUNT");
}

Map<int, float> OfflineRewardManager::GetOfflineRewardItem(float monsterCount) {
    auto stage = Chart::Stage->GetItem(UserData->ClearStage + 1);
    auto earned = [&](ExpressionType curve, StatType ratio) {
        return std::floor(Define::Util::GetExpressionValue(curve, float(stage->StageLevel)) * Ratio(ratio) *
                          monsterCount);
    };
    Map<int, float> rewards{{Goods::Exp, earned(ExpressionType::GetExp, StatType::ExpGetRatio)},
                            {Goods::Gold, earned(ExpressionType::GetGold, StatType::GoldGetRatio)}};
    for (auto& drop : stage->DropItemList) {
        float percent = drop.Percent * Ratio(StatType::ItemGetRatio);
        for (int kills = Truncate<int>(monsterCount); kills > 0; --kills)
            if (Random::Range(0.f, 100.f) < percent) rewards[drop.ItemID] += drop.Count;
    }
    return rewards;
}

// The window only shows it: to close the game over it loses nothing.
void OfflineRewardManager::Settle(double shortest) {
    if (Backend->_isErrorOccured) return;  // the next start pays it
    double seconds = Absence();
    EndAbsence();
    float kills = GetMonsterKillTime(seconds);
    if (seconds <= shortest || kills <= 0) return;
    Map<int, float> rewards = GetOfflineRewardItem(kills);
    UserData->AddAdsKillCount(kills);
    UserPartner->UpdateMonsterKill(kills);
    Above::GetRewardItem(rewards, false);
    Backend->UpdateAllGameData();
    if (!isPowerSaving) UI->ShowPopupNewUI<UI_OfflineRewardPopup>()->SetOfflineReward(rewards, Capped(seconds));
}
