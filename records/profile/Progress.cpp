/*
 * Moves a profile forward: experience into levels, cleared stages, dungeon results and the two
 * DG02 scores. A gain of experience comes in through UpdateUserData, which calls LevelUp until
 * what is left no longer exceeds MaxExp. A DG02 level waits in its optional until AcceptRankValue
 * turns it into a score, and DropEndedScores throws both away when their period is over.
 */
#include "core/Above.h"
#include "core/defs/Constants.h"
#include "core/ui/ContentLock.h"
#include "records/Amounts.h"
#include "records/profile/UserData.h"
#include "records/reward/UserReward.h"
#include "server/BackendManager.h"
#include "server/data/ConstValue.h"
#include "server/data/ContentLock.h"
#include "server/data/Formulas.h"
#include "services/Service.h"
#include "tables/shop/Hotdeal.h"
#include "tables/stages/StageInfo.h"

namespace BackendData::GameData {

void UserData::UpdateUserData(float money, float exp) {
    MarkChanged();
    Gain(Exp, exp);
    // MaxExp starts at 0 and a need of 0 stops the loop below, so it must be worked out before the
    // first comparison.
    SetMaxExp();
    // With 250 held and needs of 100 and then 120, two levels are gained and 30 is left. A
    // remainder equal to the need does not level. The popup comes once, however many levels were
    // gained.
    int before = Level;
    double left = Exp;  // beside 10^10, a float does not show what a low level needs
    // A need that is none, or too small to show in the sum, would level for ever.
    while (MaxExp > 0 && left > MaxExp && left - MaxExp < left) LevelUp(left);
    if (Level > before) {
        Above::StartLevelUpPopup();
        HandleChangeLevelUp();
    }
    if (exp != 0) Above::UpdateUserUI();
    HandleGetExp(exp);
    AddMoney(money);
    HandleStatChange(float(Honor));
}

void UserData::LevelUp(double& exp) {
    // The caller's double keeps the exact remainder for the next round; Exp takes it rounded to a
    // float.
    Exp = float(exp -= MaxExp);
    Gain(Level, 1);
    // Must follow the new Level, since the need is looked up by it.
    SetMaxExp();
    Above::CheckChoboPanel();
    AddHonor(1);
}

void UserData::SetMaxExp() {
    // Level 9 asks for the need of level 10. Widening comes before the addition, so the highest
    // int does not overflow.
    MaxExp = Define::Util::GetExpressionValue(Define::ExpressionType::LevelExp, float(int64_t(Level) + 1));
}

void UserData::SetLevel(int level) {
    MarkChanged();
    Level = level;
    HandleJustStatChange();
}

bool UserData::IsChoboBuff() const {
    auto whole = [](Const::Key name) { return Truncate<int>(Chart::ConstValue->GetValue(name)); };
    // The end level is outside the buff: with an end of 30, level 29 has it and level 30 does not.
    return whole(Const::CONST_CHOBO_EVENT) != 0 && Level < whole(Const::CONST_CHOBO_END_LEVEL);
}

Routine UserData::UploadStageScore() {
    if (co_await Backend->UpdateUserRankScore(Define::RankType::Stage)) Log("순위 저장");
}

void UserData::UpdateUserClearStage(int64_t stageLevel) {
    MarkChanged();
    // Only a stage beyond the record gets the rewards, mission and log entry. ClearStage changes
    // first, so that listeners already read the new record.
    if (stageLevel > ClearStage) {
        ClearStage = stageLevel;
        HandleChangeStageLevelUp();
        Chart::ContentLock->CheckNowContentUnLock(Chart::ContentLock::LockConditionType::Stage, stageLevel);
        // Not awaited: the steps below do not wait for the leaderboard's answer.
        if (stageLevel > Constants::ClearStageRankUpdateLevel) UploadStageScore();
        if (auto deal = Chart::Hotdeal->GetByClearStage(stageLevel); deal && ::UserReward->AddHotdeal(deal->HotDealID))
            Above::CheckHotdealProgress();
        Backend->UpdateAllGameData();
        Above::AddMission(Define::MissionContentType::StageClear, 1);
        Backend->InsertLog(LogType::StageClear, Text("STAGE_{0}", stageLevel), 14);
    }
    // Outside the test above, so clearing an old stage again still reports to the quest and checks
    // the locks.
    Above::SetQuestValue(Define::QuestType::StageClear, stageLevel);
    ContentLockManager::instance->CheckContentObjects();
}

void UserData::UpdateUserMoveStage(int64_t stageLevel) {
    MarkChanged();
    NowStage = stageLevel;
    HandleChangeStageNum();
}

void UserData::SetDungeonLevel(EnumDungeonType type, double level) {
    MarkChanged();
    DungeonClearLevel[type] = level;
}

void UserData::AddDungeonCount(EnumDungeonType type, int64_t count) {
    if (count < 1) return;
    MarkChanged();
    Gain(DungeonClearCount[type], count);
}

Map<int, float> UserData::GetDungeonSweepClearReward(EnumDungeonType type, int64_t count, bool isAds) {
    auto dungeon = Chart::StageInfo->GetItemByDungeonType(ToText(type));
    double level = DungeonClearLevel.Get(type);
    if (!dungeon || level < 1 || count < 1) return {};
    // Types after DG02 are swept at a whole level, so 7.8 counts as 7; the others keep the
    // fraction.
    if (type > EnumDungeonType::DG02) level = Truncate<int>(level);

    Map<int, float> reward = Above::GetDungeonReward(type, level, count);
    // Three sweeps take three of NeedItem. Nothing is taken for an ad sweep or when there is no
    // reward.
    if (!reward.empty() && !isAds) AddGood(dungeon->NeedItem, -float(count));
    return reward;
}

void UserData::DropEndedScores() {
    constexpr int resetHour = 4;
    // A day runs from 04:00 to 04:00 Korea time: moved back four hours, 03:59 still falls on the
    // day before.
    DateTime now = Clock::KoreaNow().AddHours(-resetHour);
    // The exchange moves the mark to the present, so a second call on the same day drops nothing.
    DateTime then = std::exchange(_scoresAsOf, Clock::KoreaNow()).AddHours(-resetHour);
    auto drop = [](double& score, std::optional<double>& waiting) {
        score = 0;
        waiting.reset();
    };
    if (now.DayNumber() > then.DayNumber()) drop(DG02_LEVEL, NowDG02Level);
    if (now.WeekNumber() > then.WeekNumber()) drop(DG02_WEEK_LEVEL, NowDG02WeekLevel);
}

void UserData::AcceptRankValue(double& score, std::optional<double>& waiting, double level) {
    MarkChanged();
    // Levels below 1 go into the formula as 1.
    score = Define::Util::GetRankLogNum(std::max(1.0, level), Chart::ConstValue->GetValue(Const::CONST_RANK_LOG_VALUE));
    // If 12 is accepted while 15 waits, 15 stays for the next rank row. An empty optional compares
    // as less than any level, and resetting it changes nothing.
    if (waiting <= level) waiting.reset();  // a better one, reached meanwhile, goes on waiting
}

// The column is taken by value because it is still needed after the coroutine has been suspended.
// The local score is 0 even when the answer is false.
Later<bool> UserData::ResetRankValue(string column) {
    MarkChanged();
    (column == "DG02_LEVEL" ? DG02_LEVEL : DG02_WEEK_LEVEL) = 0;
    if (!CanSave()) co_return false;
    Reply reply = co_await Service::Update(name, GetInDate(), Json::Record({{column, 0}}));
    co_return reply.IsSuccess();
}

}
