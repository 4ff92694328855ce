/*
 * Raises the lord's stats of several kinds and the ranks that depend on them. Each kind is a list
 * of rows by stat id, where a missing row stands for level 0 and is mostly added by the first
 * raise. The two rank checks compare every stat of their chart with the UnlockLevel of the next
 * rank, so raising stats comes before ranking up.
 */
#include "core/Above.h"
#include "core/ui/ContentLock.h"
#include "records/Amounts.h"
#include "records/Notices.h"
#include "records/account/UserServerData.h"
#include "records/partner/UserPartner.h"
#include "records/profile/UserData.h"
#include "server/BackendManager.h"
#include "server/data/ContentLock.h"
#include "tables/equipment/Costume.h"
#include "tables/growth/Book.h"
#include "tables/growth/BookRank.h"
#include "tables/growth/Rank.h"
#include "tables/growth/RankStat.h"
#include "tables/growth/Stat.h"

namespace BackendData::GameData {

using Define::QuestType;

// Serves the Pagi and book lists, which share one row type, and adds no row when it finds none.
static int LevelIn(const Live<UserData::RankStatData>& stats, int statID) {
    auto stat = FindRow(stats, statID);
    return stat ? stat->RankStatLevel : 0;
}

void UserData::UpdateUserTrainingStat(int statID, int count) {
    if (count < 1) return;
    MarkGrown();
    // Refers to the stored row, so the quest below sees the level after the gain.
    int& level = FindOrAddRow(TrainingStatList, statID).StatLevel;
    Gain(level, count);
    constexpr QuestType quests[] = {QuestType::TrainingAttack, QuestType::TrainingHp, QuestType::TrainingHpRecovery};
    // Ids 1 to 3 pick entries 0 to 2; other stats have no quest.
    if (statID >= 1 && statID <= 3) Above::SetQuestValue(quests[statID - 1], level);
    HandleJustMoneyChange();
}

int UserData::GetTrainingLevel(int statID) const {
    auto trained = GetTrainingStatData(statID);
    return trained ? trained->StatLevel : 0;
}

void UserData::UpdateUserLevelUpStat(int statID, int count) {
    if (count < 1 || !CheckRow(Chart::Stat, statID)) return;
    MarkGrown();
    int& level = FindOrAddRow(LevelUpStatList, statID).StatLevel;
    Gain(level, count);
    if (statID == 1) Above::SetQuestValue(QuestType::StatAttack, level);
    // The price is taken as negative honor: 5 levels at a NeedCount of 2 take 10. Whether the
    // honor suffices and the level is allowed is for the caller to ask beforehand.
    AddHonor(-count * Chart::Stat->GetItem(statID)->NeedCount);
}

// Raises a stat that already has a row by one level, up to its MaxLevel. Honor is not touched; the
// event only passes on its current amount.
void UserData::UpdateUserStatStat(int statID) {
    MarkGrown();
    if (auto stat = FindRow(LevelUpStatList, statID)) {
        auto row = Chart::Stat->GetItem(statID);
        if (!row || stat->StatLevel >= row->MaxLevel) return;
        ++stat->StatLevel;
    }
    HandleStatChange(float(Honor));
    HandleJustStatChange();
}

void UserData::UpdateUserStatReset() {
    int64_t points = 0;
    MarkGrown();
    // The exchange clears the level and hands back the old one in a single step: 10 levels at a
    // NeedCount of 2 return 20 points. A stat without a chart row keeps its level and returns
    // nothing.
    for (auto& stat : LevelUpStatList)
        if (auto row = Chart::Stat->GetItem(stat.StatID))
            Gain(points, std::exchange(stat.StatLevel, 0) * row->NeedCount);
    AddHonor(points);
}

bool UserData::UpdateUserRankStat(int statID) {
    MarkGrown();
    ++FindOrAddRow(RankStatList, statID).RankStatLevel;
    HandleRankStatChange();
    return true;
}

int UserData::GetRankTotalStatLevel() const { return Sum(RankStatList, &RankStatData::RankStatLevel); }

bool UserData::IsOkCheckRankUp() const {
    auto next = Chart::Rank->GetItem(Rank + 1);
    // Goes through the chart rather than the owned rows, so a stat that was never raised holds the
    // rank back. Without a next rank the answer is false.
    return next && All(Chart::RankStat->List(), [&](auto& row) {
        auto stat = GetRankStatData(row.RankStatID);
        return stat && stat->RankStatLevel >= next->UnlockLevel;
    });
}

// In place of that of a lower rank.
static void WearRankCostume(int rank) {
    auto worn = Chart::Costume->GetItem(::UserServerData->CostumeEquipNum);
    auto next = Chart::Costume->GetFindRankCostumeItem(rank);
    // A worn costume that needs this rank or a higher one stays on.
    if (!worn || !next || worn->NeedCount >= rank) return;
    ::UserServerData->EquipCostume(next->CostumeID);
    Above::UpdateUserAvatarImageAndFlagImage();
}

// Takes whatever rank the chart knows and leaves the test of IsOkCheckRankUp to the caller.
bool UserData::UpdateRank(int rankLevel) {
    if (!CheckRow(Chart::Rank, rankLevel)) return false;
    MarkGrown();
    // Set before the calls and events below, so that whoever reads the rank in answer to them
    // finds the new one.
    Rank = rankLevel;
    if (Rank >= 3) Above::ChatContents(EnumChatType::UserRankUp, Rank, 0);
    WearRankCostume(Rank);
    Chart::ContentLock->CheckNowContentUnLock(Chart::ContentLock::LockConditionType::RankUp, Rank);
    ContentLockManager::instance->CheckContentObjects();
    Above::SetQuestValue(QuestType::RankUp, Rank);
    HandleRankStatChange();
    ::UserPartner->OnPartnerBatchChange();  // the rank says how many may be deployed
    return true;
}

bool UserData::UpdateUserPagiStat(int statID) {
    MarkGrown();
    ++FindOrAddRow(PagiStatList, statID).RankStatLevel;
    return true;
}

int UserData::GetPagiStatLevel(int statID) const { return LevelIn(PagiStatList, statID); }
int UserData::GetTotalPagiStatLevel() const { return Sum(PagiStatList, &RankStatData::RankStatLevel); }

void UserData::LevelUpBooksStat(int statID) {
    MarkGrown();
    // Cannot be null, since GetBookStatData adds a missing row.
    ++GetBookStatData(statID)->RankStatLevel;
}

UserData::RankStatData* UserData::GetBookStatData(int statID) { return &FindOrAddRow(BookStatList, statID); }
int UserData::GetAllBookStatLevel() const { return Sum(BookStatList, &RankStatData::RankStatLevel); }

// Looks levels up with LevelIn, because GetBookStatData could add rows and this method is const.
bool UserData::IsOkCheckBookRankUp() const {
    auto next = Chart::BookRank->GetItem(BookRank + 1);
    return next &&
           All(Chart::Book->List(), [&](auto& row) { return LevelIn(BookStatList, row.StatID) >= next->UnlockLevel; });
}

bool UserData::TryBookRankUp() {
    auto first = Chart::BookRank->GetItem(0);
    // The first row holds the limit for all ranks. It is not applied while BookRank is still 0.
    if (!IsOkCheckBookRankUp() || !first || (BookRank != 0 && BookRank >= first->MaxRank)) return false;
    MarkGrown();
    ++BookRank;
    Above::SetInteligentFX();
    Backend->UpdateAllGameData();
    return true;
}

}
