#pragma once
#include "core/defs/Goals.h"
#include "core/defs/Items.h"
#include "server/data/GameData.h"
#include "tables/quests/SearchQuest.h"

namespace BackendData::GameData {

ROW(MissionData,
    int MissionID = 0;
    double MissionNowStep = 0;  // claims take nothing off
    bool MissionIsDone = false;  // a daily one was claimed today
    int64_t MissionCompleteCount = 0;
);

ROW(SearchQuestData,  // a slot of a board; a time that is not set is "null", or empty
    int SearchQuestID = 0;
    bool IsStartQuest = false;
    string StartQuestTime = "";
    string EndQuestTime = "";
);

ROW(UserQuestRow,
    int QuestID;
    int NextQuestID;
    int64_t QuestNowStep;
    Live<MissionData> MissionList = {};
    bool DailyTotalMissionDone = false;  // nothing changes these two
    bool DailyTotalMissionAdsIsDone = false;
    Live<SearchQuestData> EquipSearchQuestList = {};
    Live<SearchQuestData> PartnerSearchQuestList = {};
    int EquipSearchQuestCompleteCount;  // today
    int PartnerSearchQuestCompleteCount;
    Map<Define::PartnerCountryType, string> TrainingSchoolTime = {};  // the start, or "NONE" once it is claimed
    Map<Define::PartnerCountryType, int> TrainingSchoolLevel = {};
);

// How far the player has come: in the guide quest, the missions, the search quests and the four schools.
class UserQuest : public Base::Record<UserQuestRow> {
public:
    using SearchQuestType = Chart::SearchQuest::SearchQuestType;
    using Country = Define::PartnerCountryType;
    static constexpr int MaxEquipSearchQuestCount = 4, MaxPartnerSearchQuestCount = 4;  // completions a day
    static constexpr int SearchQuestSlotCount = 4;

    Event<int> OnChangeMission;

    // UserQuest.cpp
    Json GetParam() const override;
    void SetQuestData(int64_t count);
    void AddQuestData(int64_t count);
    void ClearQuestData();            // on to the next guide quest
    void SetQuestCheat(int questID);  // makes it the next one, for ClearQuestData; marks nothing
    void AddMission(int missionID, double count);
    void CompleteMission(int missionID, int64_t completeCount);
    void UpdateMissionIsDone(int missionID, bool isMissionDone);
    bool IsPossibleAnyMission(Define::MissionType type) const;
    void RefreshOtherDay();

    // SearchQuests.cpp. A slot that the board does not have, or a quest without a row, changes nothing.
    bool SetSearchQuestList(SearchQuestType type, const vector<int>& questIDs);  // false: all slots are running
    void SetSearchQuest(int questID, int slot);
    bool StartSearchQuest(int questID, int slot);  // false at today's limit
    void EndSearchQuest(int questID, int slot);    // this one also counts for the event's missions
    bool IsTodayCompleteSearchQuest(SearchQuestType type) const { return IsTodayCompleteSearchQuestCount(type, 1); }
    bool IsTodayCompleteSearchQuestCount(SearchQuestType type, int count) const;  // so many more would pass the limit
    bool GetIsRewardQuest(SearchQuestType type) const;

    // Schools.cpp
    void LevelUpTrainingSchool(Country country, int level);
    void StartTrainingSchool(Country country);
    bool IsStartTrainingSchool(Country country) const { return TrainingEnd(country).has_value(); }
    bool IsCompleteTrainingSchool(Country country) const;
    string GetCompleteTrainingSchool(Country country) const;  // its end; empty when none is running
    void CompleteTrainingSchool(Country country);

    // Nothing in the game calls these yet.
    void EndSearchQuest(SearchQuestType type, int slot);
    bool GetAllSearchQuestStart(SearchQuestType type) const;

private:
    vector<string_view> LocalColumns() const override;
    void InitializeData() override;
    void SetServerDataToLocal(const Json& row) override;
    void Loaded() override;
    SearchQuestData* SlotOf(SearchQuestType type, int slot);
    bool EndSlot(SearchQuestType type, int slot);
    std::optional<DateTime> TrainingEnd(Country country) const;
};

}
inline Ref<BackendData::GameData::UserQuest> UserQuest;

namespace Above {
inline Request<vector<int>(Chart::SearchQuest::SearchQuestType, int count)> GetSearchQuestRandomList{
    "GetSearchQuestRandomList"};
}
