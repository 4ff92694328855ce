/*
 * Raises the horse's stats and its rank, each depending on the other. Ranking up adds the stat
 * rows, and the levels of the plain stats then decide whether the next rank is allowed.
 * AwakenHorse raises the rank without asking for stat levels.
 */
#include "core/Above.h"
#include "core/defs/Constants.h"
#include "records/Amounts.h"
#include "records/profile/UserData.h"
#include "server/BackendManager.h"
#include "tables/growth/HorseRank.h"
#include "tables/growth/HorseStat.h"

namespace BackendData::GameData {

constexpr int maxStatLevel = 300, levelsPerRank = 100;
constexpr int plainStats = 0, awakeningStats = 1;  // the column Upgrade

void UserData::LevelUpHorseStat(int statID) {
    MarkGrown();
    auto stat = FindRow(HorseStatList, statID);
    // A stat without a row cannot be raised; rows come from TryHorseRankUp or GetHorseStatData.
    if (!stat || stat->HorseStatLevel >= maxStatLevel) return;
    ++stat->HorseStatLevel;
    Above::AddQuestValue(Define::QuestType::HorseStat, 1);
    HandleHorseLevelChange();
}

UserData::HorseStatData* UserData::GetHorseStatData(int statID) {
    // Before the first horse there is nothing to show, so no row is added. Afterwards a missing
    // row is created on request.
    if (HorseRank == 0 && HorseStatList.empty()) return nullptr;
    return &FindOrAddRow(HorseStatList, statID);
}

int UserData::GetAllHorseStatLevel() const { return Sum(HorseStatList, &HorseStatData::HorseStatLevel); }

float UserData::GetHorseRankStat() const {
    auto row = Chart::HorseRank->GetItem(HorseRank);
    return row ? row->AbilValue : 0;
}

bool UserData::IsOkCheckHorseRankUp() const {
    // At rank 2 each plain stat needs level 200. At rank 0 the mark is 0, so the first horse asks
    // for nothing. Awakening stats do not hold the rank back.
    return All(HorseStatList, [this](auto& stat) {
        auto row = Chart::HorseStat->GetItem(stat.HorseStatID);
        return !row || row->Upgrade == awakeningStats || stat.HorseStatLevel >= HorseRank * levelsPerRank;
    });
}

static void ShowNewHorse(int officeRank) {
    Above::ChangeModelByRankNum(officeRank);
    Above::RestartNormalStage();
    Above::ShowHorseRankUp(officeRank);
    Backend->UpdateAllGameData();
}

bool UserData::TryHorseRankUp() {
    if (!IsOkCheckHorseRankUp()) return false;
    MarkGrown();
    // Looks at the rank being left, so it has to run before the increment: leaving 0 adds the
    // plain stats, leaving MaxHorseLevel the awakening ones.
    for (auto& row : Chart::HorseStat->List())
        if ((HorseRank == 0 && row.Upgrade == plainStats) ||
            (HorseRank == Constants::MaxHorseLevel && row.Upgrade == awakeningStats))
            FindOrAddRow(HorseStatList, row.StatID);
    ++HorseRank;
    Above::AddQuestValue(Define::QuestType::HorseGradeC, 1);
    HandleHorseRankChange();
    Above::RefreshSkillSlotUIByRank();
    // The horse shown goes by the lord's own rank, not by HorseRank.
    ShowNewHorse(Rank);
    return true;
}

bool UserData::AwakenHorse() {
    // Ends at the last rank in the chart.
    if (!Chart::HorseRank->GetItem(HorseRank + 1)) return false;
    MarkGrown();
    ++HorseRank;
    HandleHorseRankChange();
    ShowNewHorse(Rank);
    return true;
}

// The stat rows keep their levels, and FindOrAddRow finds them again at the next first rank-up.
void UserData::ResetHorseRank() {
    MarkGrown();
    HorseRank = 0;
}

}
