/*
 * Moves the guide quest and the missions along and starts a new day for the record. The guide
 * quest is a pair of ids and a step count that ClearQuestData resets on its way to the next;
 * missions gather steps in AddMission and completions in CompleteMission, and both tell
 * OnChangeMission. RefreshOtherDay wipes the daily missions and counts, then credits those that
 * are out of reach and deals new search quests.
 */
#include "records/quest/UserQuest.h"

#include "core/Above.h"
#include "core/ui/ContentLock.h"
#include "records/Amounts.h"
#include "records/Notices.h"
#include "records/OldRows.h"
#include "records/equipment/UserEquipment.h"
#include "records/partner/UserPartner.h"
#include "records/skill/UserSkill.h"
#include "server/BackendManager.h"
#include "server/data/ContentLock.h"
#include "tables/quests/Mission.h"
#include "tables/quests/Quest.h"

namespace BackendData::GameData {

using Define::MissionContentType, Define::MissionType;
constexpr int FirstSkills[] = {60001, 50010};  // a gift when the guide comes to the skills

vector<string_view> UserQuest::LocalColumns() const {
    return {"QuestID",
            "NextQuestID",
            "QuestNowStep",
            "EquipSearchQuestCompleteCount",
            "PartnerSearchQuestCompleteCount",
            "DailyTotalMissionDone",
            "DailyTotalMissionAdsIsDone",
            "MissionList",
            "EquipSearchQuestList",
            "PartnerSearchQuestList"};
}

void UserQuest::InitializeData() {
    QuestID = 1;
    NextQuestID = 2;
}

void UserQuest::SetServerDataToLocal(const Json& row) {
    Record::SetServerDataToLocal(WithoutPlaceholders(row, {"TrainingSchoolTime", "TrainingSchoolLevel"}));
}

void UserQuest::Loaded() {
    CheckRows(Chart::Mission, MissionList, &MissionData::MissionID);
    CheckRows(Chart::SearchQuest, EquipSearchQuestList, &SearchQuestData::SearchQuestID);
    CheckRows(Chart::SearchQuest, PartnerSearchQuestList, &SearchQuestData::SearchQuestID);
}

Json UserQuest::GetParam() const {
    Json row = Record::GetParam();
    // An empty map is left out of the row, not sent as an empty one.
    if (TrainingSchoolTime.empty()) row.Remove("TrainingSchoolTime");
    if (TrainingSchoolLevel.empty()) row.Remove("TrainingSchoolLevel");
    return row;
}

void UserQuest::SetQuestData(int64_t count) {
    MarkChanged();
    QuestNowStep = count;
}

void UserQuest::AddQuestData(int64_t count) {
    if (count < 1) return;
    MarkChanged();
    Gain(QuestNowStep, count);
}

void UserQuest::ClearQuestData() {
    MarkChanged();
    // Logged first, while QuestID is still the quest that was cleared.
    Backend->InsertLog(LogType::QuestClear, Text("가이드_{0} 클리어", QuestID), 14);
    QuestID = NextQuestID;
    // A new player goes from 1 to 2, and the row of 2 names the one after. Without a row
    // NextQuestID stays equal to QuestID, so a further call stays on the same quest.
    if (auto quest = Chart::Quest->GetItem(QuestID)) {
        if (quest->QuestType == Define::QuestType::SpawnSkill)
            for (int skillID : FirstSkills) ::UserSkill->AddSkill(skillID, 1);
        Chart::ContentLock->CheckNowContentUnLock(Chart::ContentLock::LockConditionType::Quest, QuestID);
        NextQuestID = quest->NextQuestID;
    }
    QuestNowStep = 0;
    ContentLockManager::instance->CheckContentObjects();
}

void UserQuest::SetQuestCheat(int questID) {
    // For 10 this leaves 9 and 10, so that the next ClearQuestData lands on 10 with its gifts and
    // unlocks.
    QuestID = questID - 1;
    NextQuestID = questID;
}

void UserQuest::AddMission(int missionID, double count) {
    // Written this way round, the test also turns away NaN, which would spoil the sum for good.
    if (!(count > 0)) return;
    MarkChanged();
    FindOrAddRow(MissionList, missionID).MissionNowStep += count;
    OnChangeMission(missionID);
}

void UserQuest::CompleteMission(int missionID, int64_t completeCount) {
    auto mission = FindRow(MissionList, missionID);
    auto row = CheckRow(Chart::Mission, missionID);
    if (completeCount < 1 || !mission || !row) return;
    MarkChanged();
    Gain(mission->MissionCompleteCount, completeCount);
    // The mission that counts finished daily missions is left out, as it would otherwise feed
    // itself.
    if (row->MissionType == MissionType::Daily && row->MissionContentType != MissionContentType::DailyMission)
        Above::AddMission(MissionContentType::DailyMission, 1);
    Above::AddQuestValue(Define::QuestType::MissionClear, completeCount);
    OnChangeMission(missionID);
}

void UserQuest::UpdateMissionIsDone(int missionID, bool isMissionDone) {
    MarkChanged();
    for (auto& mission : MissionList)
        if (mission.MissionID == missionID) mission.MissionIsDone = isMissionDone;
    OnChangeMission(missionID);
}

bool UserQuest::IsPossibleAnyMission(MissionType type) const {
    return Any(MissionList, [type](auto& mission) {
        auto row = Chart::Mission->GetItem(mission.MissionID);
        // Steps are not used up, so the completions already made are taken off: at 25 steps of 10
        // each, one completion leaves 15 and another is due, two leave 5 and none is.
        return row && row->MissionType == type && !mission.MissionIsDone &&
               mission.MissionNowStep - row->RequestCount * float(mission.MissionCompleteCount) >= row->RequestCount;
    });
}

// Nobody can do it whose gear, or whose officers, are all at their last level.
static bool IsOver(MissionContentType type) {
    auto isTop = [](auto& item) {
        auto row = Chart::Equipment->GetItem(item.ItemID);
        return !row || item.ItemLevel >= row->MaxLevel;
    };
    auto isTopOfficer = [](auto& officer) {
        auto row = Chart::Partner->GetItem(officer.PartnerID);
        return !row || officer.PartnerLevel >= row->MaxGrade;
    };
    auto& officers = ::UserPartner->PartnerList;
    // The empty test keeps a player without officers from passing as one whose officers are all at
    // the top.
    return (type == MissionContentType::EnchantEquip && All(::UserEquipment->EquipmentList, isTop)) ||
           (type == MissionContentType::EnchantPartner && !officers.empty() && All(officers, isTopOfficer));
}

void UserQuest::RefreshOtherDay() {
    MarkChanged();
    EquipSearchQuestCompleteCount = PartnerSearchQuestCompleteCount = 0;
    // The wipe has to come before the credits below, or it could take away what they add to a
    // daily mission.
    for (auto& mission : MissionList) {
        auto row = Chart::Mission->GetItem(mission.MissionID);
        if (row && (row->MissionType == MissionType::Daily || row->MissionType == MissionType::DailyTotal))
            mission = {mission.MissionID};
    }
    for (auto& mission : Chart::Mission->List())  // one that cannot be done pays nothing, but counts for the total
        if (mission.MissionType == MissionType::Daily && IsOver(mission.MissionContentType))
            Above::AddMission(MissionContentType::DailyMission, 1);
    // Slots still running keep their quest over the change of day, see SetSearchQuestList.
    for (auto type : {SearchQuestType::Equipment, SearchQuestType::Partner})
        SetSearchQuestList(type, Above::GetSearchQuestRandomList(type, SearchQuestSlotCount));
}

}
