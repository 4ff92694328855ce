/*
 * Turns time away from the fight into kills, and kills into experience, gold and items. At the
 * game's start the absence is measured against the server's clock, and
 * GetOfflineRewardFromGameStart later waits for that result; a pause goes straight to Pay. Pay
 * books the gains, saves, and opens the window last.
 */
#include "scene/offline/OfflineRewardManager.h"

#include "core/ui/UIManager.h"
#include "core/util/TimeText.h"
#include "records/Goods.h"
#include "records/account/UserServerData.h"
#include "records/partner/UserPartner.h"
#include "records/profile/UserData.h"
#include "scene/offline/UI_OfflineRewardPopup.h"
#include "server/BackendManager.h"
#include "server/Hooks.h"
#include "server/data/ConstValue.h"
#include "server/data/Formulas.h"
#include "services/Service.h"
#include "tables/stages/Stage.h"

COMPONENT(OfflineRewardManager);

using Define::ExpressionType, Define::StatType;

// Limits both the time that is paid and the time that the window shows.
static double Capped(double seconds) {
    return std::min<double>(seconds, Chart::ConstValue->GetValue("CONST_OFFLINE_MAX_OFFLINETIME"));
}

// Starts at 1, which leaves a reward as it is unless GetLordStat changes it.
static float Ratio(StatType type) {
    float ratio = 1;
    Above::GetLordStat(type, ratio);
    return ratio;
}

void OfflineRewardManager::Created() {
    Above::InGameStart += {this, [this] { _offlineTime = CheckOfflineTime(); }};
    Above::GetPauseReward += {this, &OfflineRewardManager::Pay};
}

Later<double> OfflineRewardManager::CheckOfflineTime() {
    DateTime lastSave = Util::ToDateTime(UserServerData->LastSaveTime), utc;  // now: the next save renews it
    Reply reply = co_await Service::ServerTime();
    // No earlier save, no answer or an unreadable time counts as no absence, so nothing is paid.
    if (lastSave == DateTime() || !reply.IsSuccess() || !TryParse(reply.body["utcTime"].Text(), utc)) co_return 0;
    // The saved time is Korean, so the server's UTC is shifted first: 01:00 UTC is 10:00, and a
    // save at 08:00 gives 7200 seconds.
    co_return utc.AddHours(Clock::koreaHours) - lastSave;
}

Routine OfflineRewardManager::GetOfflineRewardFromGameStart() {
    // Takes the measurement out, so a second call finds none and pays nothing.
    auto measured = std::exchange(_offlineTime, {});
    double seconds = measured ? co_await *measured : 0;
    if (seconds > 60 && !Backend->_isErrorOccured) Pay(seconds);
}

float OfflineRewardManager::GetMonsterKillTime(double offlineTime) {
    // The constant is kills per second: at 0.5, an uncapped hour gives 1800.
    return float(Capped(offlineTime)) * Chart::ConstValue->GetValue("CONST_OFFLINE_MONSTER_COUNT");
}

Map<int, float> OfflineRewardManager::GetOfflineRewardItem(float monsterCount) {
    // The first stage not yet cleared sets the level and the drops.
    auto stage = Chart::Stage->GetItem(UserData->ClearStage + 1);
    auto earned = [&](ExpressionType curve, StatType ratio) {
        return std::floor(Define::Util::GetExpressionValue(curve, float(stage->StageLevel)) * Ratio(ratio) *
                          monsterCount);
    };
    Map<int, float> rewards{{Goods::Exp, earned(ExpressionType::GetExp, StatType::ExpGetRatio)},
                            {Goods::Gold, earned(ExpressionType::GetGold, StatType::GoldGetRatio)}};
    for (auto& drop : stage->DropItemList) {
        float percent = drop.Percent * Ratio(StatType::ItemGetRatio);
        // Each whole kill rolls once per drop. A drop of 2 percent with a ratio of 1.5 succeeds in
        // about 3 of 100 kills.
        for (int kills = Truncate<int>(monsterCount); kills > 0; --kills)
            if (Random::Range(0.f, 100.f) < percent) rewards[drop.ItemID] += drop.Count;
    }
    return rewards;
}

// The window only shows it: to close the game over it loses nothing.
void OfflineRewardManager::Pay(double seconds) {
    float kills = GetMonsterKillTime(seconds);
    if (kills <= 0) return;
    Map<int, float> rewards = GetOfflineRewardItem(kills);
    UserData->AddAdsKillCount(kills);
    UserPartner->UpdateMonsterKill(kills);
    Above::GetRewardItem(rewards, false);
    // Comes after the three bookings, so that the save holds them all.
    Backend->UpdateAllGameData();
    UI->ShowPopupNewUI<UI_OfflineRewardPopup>()->SetOfflineReward(rewards, Capped(seconds));
}
