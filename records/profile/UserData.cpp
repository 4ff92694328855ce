/*
 * Fills a new profile, takes in a stored one and builds the rows that go out. RowWith serves both
 * kinds of row: GetParam passes no DG02 levels, so its row has neither score, while GetRankParam
 * passes those still waiting for the leaderboard. Loaded then brings the lists and the stage into
 * a usable state.
 */
#include "records/profile/UserData.h"

#include "records/Goods.h"
#include "records/Notices.h"
#include "records/OldRows.h"
#include "records/profile/AdsBuffManager.h"
#include "server/BackendManager.h"
#include "server/data/Formulas.h"
#include "tables/growth/Book.h"
#include "tables/growth/HorseStat.h"
#include "tables/growth/Pagi.h"
#include "tables/growth/RankStat.h"
#include "tables/growth/Stat.h"
#include "tables/growth/Training.h"

namespace BackendData::GameData {

void UserData::InitializeData() {
    Level = 1;
    // The row's own default is 1 for both Rank and ClearStage, so a new profile has to set its
    // zeros here.
    Rank = 0;
    ClearStage = 0;
    CreateTime = Clock::KoreaNow().ToString();
    LevelUpStatList = {{1, 0}, {2, 0}};
    DungeonClearLevel = {{EnumDungeonType::DG01, 0}, {EnumDungeonType::DG03, 0}};
    DungeonAdsSweepCount = {{EnumDungeonType::DG01, 0}, {EnumDungeonType::DG03, 0}};
    DungeonClearCount = {{EnumDungeonType::DG01, 0}};
    GoodsDicts = {{Goods::Gold, 0}};
    InitDiceDict();
    SetFlagRandom();
}

void UserData::SetFlagRandom() {
    FlagNum = Random::Range(1, G_FlagCount);
    FlagMarkNum = Random::Range(1, G_FlagMarkCount);
}

bool UserData::SetLocalDataToLocal() {
    bool exists = Record::SetLocalDataToLocal();
    if (exists) Log("===================");
    return exists;
}

void UserData::SetServerDataToLocal(const Json& stored) {
    // The stored LastLoginTime is taken out before reading; RowWith stamps a fresh one into each
    // outgoing row.
    Record::SetServerDataToLocal(WithoutPlaceholders(stored, {"DungeonClearCount"}).Remove("LastLoginTime"));
}

void UserData::Loaded() {
    // A stored 0 becomes 1, so there is a stage to stand on.
    NowStage = std::max<int64_t>(NowStage, 1);
    CheckRows(Chart::Training, TrainingStatList, &TrainingStatData::StatID);
    CheckRows(Chart::Stat, LevelUpStatList, &TrainingStatData::StatID);
    CheckRows(Chart::RankStat, RankStatList, &RankStatData::RankStatID);
    CheckRows(Chart::HorseStat, HorseStatList, &HorseStatData::HorseStatID);
    // Pagi and book rows share their type with the rank stats, hence the same ID member for three
    // charts.
    CheckRows(Chart::Pagi, PagiStatList, &RankStatData::RankStatID);
    CheckRows(Chart::Book, BookStatList, &RankStatData::RankStatID);
    AdsBuffManager::instance->FollowProfile();
}

std::optional<Json> UserData::GetRankParam() const {
    // No row at all when the profile may not be saved, so the caller must test the optional.
    if (!CanSave()) return {};
    return RowWith(NowDG02Level, NowDG02WeekLevel);
}

Json UserData::RowWith(std::optional<double> dayLevel, std::optional<double> weekLevel) const {
    Json row = Record::GetParam();
    row.Set("LastLoginTime", Clock::KoreaNow().ToInvariantString());
    // An empty list is left out, so the row says nothing of it instead of saying that it is empty.
    for (auto list :
         {"TrainingStatList", "LevelUpStatList", "RankStatList", "HorseStatList", "PagiStatList", "BookStatList"})
        if (row[list].size() == 0) row.Remove(list);
    // The base row holds the accepted scores under these names. Each is replaced by the waiting
    // level's score or removed, so an ordinary save does not touch the leaderboard columns. A
    // waiting level of 0.5 counts as 1.
    for (auto [column, level] : {std::pair{"DG02_LEVEL", dayLevel}, {"DG02_WEEK_LEVEL", weekLevel}})
        if (level) row.Set(column, Define::Util::GetRankLogNum(std::max(1.0, *level)));
        else row.Remove(column);
    return row;
}

void UserData::SetFlagAndMark(int flagNum, int flagMarkNum) {
    FlagNum = flagNum;
    FlagMarkNum = flagMarkNum;
    // The time is set before the update is asked for, so that it goes out with the new flag.
    FlagChangeTime = Clock::KoreaNow().ToString();
    MarkChanged();
    Backend->UpdateAllGameData();
}

void UserData::RefreshOtherDay() {
    MarkChanged();
    // Only the day's counts go back to 0; the buffs' levels and kill counts stay.
    AttackAdsCount = HpAdsCount = GoldAdsCount = ExpAdsCount = 0;
    // The count is a reference, so the dungeons keep their entries and only the numbers are
    // cleared.
    for (auto& [dungeon, count] : DungeonAdsSweepCount) count = 0;
}

}
