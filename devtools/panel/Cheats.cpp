#include "devtools/panel/Cheats.h"

#include "core/Above.h"
#include "records/Rewards.h"
#include "records/account/UserServerData.h"
#include "records/equipment/UserEquipment.h"
#include "records/partner/UserPartner.h"
#include "records/profile/UserData.h"
#include "records/quest/UserQuest.h"
#include "records/reward/UserReward.h"
#include "screens/quests/guide/QuestManager.h"
#include "server/BackendManager.h"
#include "tables/equipment/Equipment.h"
#include "tables/growth/RankStat.h"
#include "tables/partners/Partner.h"

namespace Cheats {

void GetAllEquipment(Define::EnumEquipmentType type) {
    Map<int, float> items;
    for (auto& row : Chart::Equipment->List())
        if (row.EquipmentType == type) items[row.ItemID] = 1;
    Rewards::Give(items, false);
}

void GetAllParnter() {
    Map<int, float> partners;
    for (auto& row : Chart::Partner->List()) partners[row.PartnerID] = 1;
    Rewards::Give(partners, false);
}

void SetRank(int rank) {
    if (!UserData->UpdateRank(rank)) return;
    Above::ChangeModelByRankNum(rank);
    Above::RefreshSkillSlotUIByRank();
    Above::UpdateUserAvatarImageAndFlagImage();
}

void RankStat() {
    constexpr int steps = 1500;
    for (auto& row : Chart::RankStat->List())
        for (int step = 0; step < steps; ++step) {
            if (auto stat = UserData->GetRankStatData(row.RankStatID); stat && stat->RankStatLevel > steps) break;
            UserData->UpdateUserRankStat(row.RankStatID);
        }
}

void HorseStat() {
    for (int pass = 0; pass < 300; ++pass)
        for (int statID = 1; statID <= 6; ++statID) UserData->LevelUpHorseStat(statID);
}

void HandleHorseLevelUp() {
    UserData->TryHorseRankUp();
    HorseStat();
}

void SetSpeed(float scale) {
    Time::scale = scale;
    Time::fixedStep = scale * 0.02f;
}

void BrotherLevel() {
    UserPartner->UpdateAllLevelUpPartner();
    Above::RestartNormalStage();
}

void SetLevel(int level) {
    UserData->SetLevel(level);
    UserData->SetMaxExp();
    Above::UpdateUserUI();
}

void SetQuest(int questID) {
    UserQuest->SetQuestCheat(questID);
    UserQuest->ClearQuestData();
    QuestManager::instance->OnQuestChange();
}

void OpenContent() {
    UserData->UpdateUserClearStage(400);
    SetQuest(500);
}

void RefreshsAllStat() {
    UserData->ResetHorseRank();
    SetRank(0);
    UserEquipment->EquipItem(1, Define::EnumEquipmentType::Weapon);
    UserPartner->AllRemovePartnerBatch();
    UserData->MoveNowStage(1);
    Above::RestartNormalStage();
}

void RefreshButton() {
    Backend->DayRefresh();
    UserQuest->RefreshOtherDay();
    UserData->RefreshOtherDay();
    UserServerData->RefreshOtherDay();
    UserServerData->RefreshOtherWeek();
    UserReward->RefreshOtherDay();
    UserReward->RefreshWeekDay();
}

void RefreshAchievement() {
    UserReward->AcheivementsRewardList.clear();
    UserReward->MarkChanged();
}

}
