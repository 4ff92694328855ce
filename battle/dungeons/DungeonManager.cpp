#include "battle/dungeons/DungeonManager.h"

#include "battle/dungeons/Dungeon.h"
#include "battle/dungeons/DungeonKind.h"
#include "battle/stage/StageManager.h"
#include "core/ui/AlarmManager.h"
#include "records/Goods.h"
#include "records/Rewards.h"
#include "records/account/UserServerData.h"
#include "records/guild/MyGuild.h"
#include "records/profile/UserData.h"
#include "records/reward/UserReward.h"
#include "server/BackendManager.h"
#include "server/data/ConstValue.h"
#include "server/data/Formulas.h"
#include "services/Guilds.h"
#include "tables/dungeons/DG02.h"
#include "tables/dungeons/DGStepReward.h"
#include "tables/guild/GuildContent.h"

COMPONENT(DungeonManager);

using Define::RankType;

// Between three and six in the morning they are settled, and take no scores.
static bool AreBoardsOpen() { return UserServerData->IsOkNowJoinGuildDG(); }

static void TellUploadFailed() { Announce("서버에서 랭킹 등록을 실패했습니다.", AnnounceType::Warning); }

static void PayClears(const DungeonKind& kind, int count, const Map<int, float>& rewards, bool isShown) {
    Above::AddMission(Define::MissionContentType::EnterDungeon, count);
    UserData->AddDungeonCount(kind.type, count);
    Rewards::Give(rewards, isShown);
}

void DungeonManager::EndDungeon(const Dungeon& run) {
    DungeonResult result = run.kind ? Settle(run) : SettleRaid(run.ReachedLevel());
    OnResult(result);
    UserData->HandleClearDG();
    Backend->UpdateAllGameData();
}

DungeonResult DungeonManager::Settle(const Dungeon& run) {
    const DungeonKind& kind = *run.kind;
    DungeonResult result{&kind, run.ReachedLevel(), kind.Best(), run.IsCleared() && kind.Keys() >= 1};
    if (!result.isClear) return result;

    result.paidLevel = run.PaidLevel(result.bestBefore);
    result.rewards = Above::GetDungeonReward(kind.type, result.paidLevel, 1);
    Goods::Charge(kind.Info().NeedItem, 1);
    if (result.level > result.bestBefore) UserData->SetDungeonLevel(kind.type, result.level);
    PayClears(kind, 1, result.rewards, false);
    if (kind.type == EnumDungeonType::DG02 && AreBoardsOpen())
        for (RankType board : {RankType::DG02, RankType::DG02_WEEK}) UploadRank(board, result.level);
    return result;
}

Routine DungeonManager::UploadRank(RankType board, double damage) {
    bool isWeek = board == RankType::DG02_WEEK;
    UserData->DropEndedScores();
    auto& waiting = isWeek ? UserData->NowDG02WeekLevel : UserData->NowDG02Level;
    damage = std::max(damage, waiting.value_or(0));  // a better one whose upload has failed
    double score = Define::Util::GetRankLogNum(damage, Chart::ConstValue->GetValue(Const::CONST_RANK_LOG_VALUE));
    if (score <= (isWeek ? UserData->DG02_WEEK_LEVEL : UserData->DG02_LEVEL)) co_return;
    waiting = damage;

    std::optional<Reply> reply = co_await Backend->UpdateUserRankScore(board);
    if (!reply) co_return;
    if (!reply->IsSuccess()) co_return TellUploadFailed();
    isWeek ? UserData->UpdateDG02WEEK_RankValue(damage) : UserData->UpdateDG02RankValue(damage);
    Backend->UpdateAllGameData();
}

DungeonResult DungeonManager::SettleRaid(double damage) {
    if (!MyGuild->GetGuildItem() || !AreBoardsOpen()) return {.level = damage};
    _contribution = Contribute(Chart::DG02->GetStepGuildDG(damage));
    return {.level = damage, .isClear = true, .rewards = Chart::DG02->GetClearGuildDGReward(damage)};
}

// The day's raid is used up only when the guild has its score.
Routine DungeonManager::Contribute(int step) {
    constexpr int raidCounter = 4;
    string board = Chart::GuildContent->GetItem(Chart::GuildContent::Item::EnumGuildContent::GuildDG)->RankUID;
    Reply reply = co_await Service::ContributeToRank(board, raidCounter, step);
    if (!reply.IsSuccess()) co_return TellUploadFailed();
    UserServerData->RefreshGuildDGTime();
    Above::AddEventMission(Define::EventMissionContentType::GuildDG, 1);
    Backend->UpdateAllGameData();
    MyGuild->OnRaidScored();
}

void DungeonManager::WaitRestartDG(bool isNextLevelTry) {
    StageManager& stage = *StageManager::instance;
    const DungeonKind* kind = DungeonKind::Of(stage.StageType);
    if (kind) {
        double level = std::min<double>(stage.GetDGStageLevel() + isNextLevelTry, kind->Info().MaxLevel);
        return stage.WaitChangeDG(kind->stage, kind->scoring == DungeonKind::Levels ? level : 0);
    }
    bool isRaid = stage.StageType == StageType::GUILD_DG01;
    if (!isRaid) Log("잘 못된 던전 정보입니다.");
    bool isRaidLeft = isRaid && !_contribution.IsRunning() && UserServerData->IsOkTodayJoinGuildDG();
    stage.WaitChangeStage(isRaidLeft ? StageType::GUILD_DG01 : StageType::Normal);
}

void DungeonManager::PaySweep(const DungeonKind& kind, int count, bool isAds) {
    Map<int, float> rewards = UserData->GetDungeonSweepClearReward(kind.type, count, isAds);
    if (rewards.empty()) return;
    if (isAds) UserReward->AddAdsContent(kind.adsContent);
    PayClears(kind, count, rewards, true);
    Backend->UpdateAllGameData();
}

void DungeonManager::Sweep(const DungeonKind& kind, int count) {
    if (kind.Keys() >= count) PaySweep(kind, count, false);
}

void DungeonManager::SweepForAd(const DungeonKind& kind) {
    if (kind.IsAdSweepLeft()) PaySweep(kind, 1, true);
}

void DungeonManager::ClaimStepReward(int stepID) {
    const auto& step = *Chart::DGStepReward->GetItem(stepID);
    if (DungeonKind::Of(step.DGType).Best() < step.RequestCount || !UserReward->GetDGStepReward(stepID)) return;
    Rewards::Give({{step.RewardItemID, step.RewardItemCount}}, true);
    Backend->UpdateAllGameData();
}
