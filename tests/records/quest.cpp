/*
 * Checks quests, missions, search boards and training schools, all kept in UserQuest, against
 * small tables and a clock the test moves by hand. A change is followed from its call to the
 * stored state and to the calls it sends on. Timed work is set up, started, waited for and then
 * finished. A search or a training counts as over one second after its end, not on it.
 */
#include "tables/quests/Quest.h"
#include "server/data/ContentLock.h"
#include "tables/partners/TrainingSchool.h"
#include "tables/quests/Mission.h"
#include "tests/records/Player.h"

namespace {

using Define::MissionType;
using Board = Chart::SearchQuest::SearchQuestType;
constexpr auto wee = Define::PartnerCountryType::Wee;

class Quests : public Player {
protected:
    // The expected values below follow from these rows: missions 1 and 3 need 10 for a round, and
    // search 1 takes 30 minutes. Search 9 belongs to no board and no row is numbered 77; the tests
    // use both as wrong input.
    Quests() {
        Fill(Chart::Mission,
             "MissionID,MissionType,MissionContentType,RequestCount\n1,Daily,MonsterDefeat,10\n"
             "2,Daily,DailyMission,3\n3,Repeat,MonsterDefeat,10\n4,DailyTotal,DailyMission,5");
        Fill(Chart::SearchQuest,
             "SearchQuestID,SearchQuestType,SpendMinTime\n1,Equipment,30\n2,Equipment,60\n5,Partner,30\n9,None,1");
    }
    static string Slots(const Live<BackendData::GameData::SearchQuestData>& board) {  // a running one has a star
        string slots;
        for (auto& slot : board) slots += Text("{0}{1} ", slot.SearchQuestID, slot.IsStartQuest ? "*" : "");
        return slots;
    }
};

TEST_F(Quests, ALifeStory) {
    // The order counts: mission 3 needs progress before a claim, and slot 1 exists only once the
    // list of two searches is set.
    LiveThrough({
        [] { UserQuest->AddQuestData(9007199254740993); },
        [] { UserQuest->SetQuestData(4); },
        [] { UserQuest->ClearQuestData(); },
        [] { UserQuest->AddMission(3, 10.1); },
        [] { UserQuest->CompleteMission(3, 1); },
        [] { UserQuest->UpdateMissionIsDone(3, true); },
        [] { UserQuest->SetSearchQuestList(Board::Partner, {5, 5}); },
        [] { UserQuest->StartSearchQuest(5, 1); },
        [] { UserQuest->EndSearchQuest(5, 1); },
        [] { UserQuest->SetSearchQuest(5, 1); },
        [] { UserQuest->RefreshOtherDay(); },
        [] { UserQuest->LevelUpTrainingSchool(wee, 2); },
        [] { UserQuest->StartTrainingSchool(wee); },
        [] { UserQuest->CompleteTrainingSchool(wee); },
    });
}

TEST_F(Quests, TheGuideGivesSkillsOpensContentAndEnds) {
    Fill(Chart::Quest, "QuestID,NextQuestID,QuestType\n1,2,LevelUp\n2,7,SpawnSkill\n7,8,LevelUp");
    Fill(Chart::ContentLock, "ContentType,LockType,OpenValue,IconName,IsPopup\nSkillMenu,Quest,2,sign,True");
    int announced = 0;
    Above::ShowNewContents += {this, [&](auto& contents) { announced += int(contents.size()); }};
    EXPECT_FALSE(Chart::ContentLock->GetIsConditionOK(ContentLockType::SkillMenu));

    // The chain is 1, 2, 7, 8, with no row for 8. Reaching 8 makes it its own successor, and
    // clearing it stays there with the step back at 0. SkillMenu opens as soon as quest 2 is
    // reached, and the four rounds announce it once.
    for (auto [cleared, questID, nextID] : Cases<int, int, int>{{1, 2, 7}, {2, 7, 8}, {7, 8, 8}, {8, 8, 8}}) {
        UserQuest->AddQuestData(5);
        UserQuest->ClearQuestData();
        EXPECT_EQ(Logged(), Text(R"(QuestClear {{"퀘스트":"가이드_{0} 클리어"}} 14)", cleared));
        EXPECT_EQ(std::tuple(UserQuest->QuestID, UserQuest->NextQuestID, UserQuest->QuestNowStep),
                  std::tuple(questID, nextID, 0));
        EXPECT_TRUE(Chart::ContentLock->GetIsConditionOK(ContentLockType::SkillMenu));
    }
    EXPECT_EQ(announced, 1);
    for (int skillID : {60001, 50010}) EXPECT_EQ(UserSkill->GetSkill(skillID)->SkillCount, 0);
}

TEST_F(Quests, AClaimCountsForOthers) {
    Hear("Changed", UserQuest->OnChangeMission);
    UserQuest->CompleteMission(1, 1);
    EXPECT_EQ(Heard(), "") << "it has no progress";
    // A claim of 2 passes on 2 as MissionClear, but the Daily mission 1 adds just 1 to
    // DailyMission. Mission 2 itself counts DailyMission and does not feed it, 3 is a Repeat one,
    // and the claim for 77, without a row, tells nobody.
    for (auto [missionID, heard] : Cases<int, string>{
             {1, "AddMission DailyMission 1, AddQuestValue MissionClear 2, Changed 1"},
             {2, "AddQuestValue MissionClear 2, Changed 2"},
             {3, "AddQuestValue MissionClear 2, Changed 3"},
             {77, ""},
         }) {
        UserQuest->AddMission(missionID, 30);
        EXPECT_EQ(Heard(), Text("Changed {0}", missionID));
        UserQuest->CompleteMission(missionID, 2);
        EXPECT_EQ(Heard(), heard);
    }
}

TEST_F(Quests, AMissionIsClaimableForEachFullRound) {
    EXPECT_FALSE(UserQuest->IsPossibleAnyMission(MissionType::Repeat));
    // Full rounds are set against claims: 9.5 of 10 is none, 20 makes two with one claimed, 25
    // makes two that are both claimed. A mission marked done can't be claimed even with rounds
    // open.
    for (auto [step, claims, isDone, isPossible] : Cases<double, int, bool, bool>{
             {9.5, 0, false, false}, {20, 1, false, true}, {25, 2, false, false}, {25, 0, true, false}}) {
        UserQuest->MissionList = {{3, step, isDone, claims}};
        EXPECT_EQ(UserQuest->IsPossibleAnyMission(MissionType::Repeat), isPossible) << step;
        EXPECT_FALSE(UserQuest->IsPossibleAnyMission(MissionType::Daily));
    }
}

TEST_F(Quests, ANewDayKeepsRepeatsAndRunningSearches) {
    Above::GetSearchQuestRandomList = {
        this, [](Board board, int count) { return vector<int>(count, board == Board::Partner ? 5 : 2); }};
    // Daily 1 and DailyTotal 4 fall back to their bare number, Repeat 3 keeps progress and claims,
    // and 77 is left alone for want of a row. On the board the running search stays in slot 1
    // while the others are drawn anew, up to four.
    UserQuest->MissionList = {{1, 12, true, 1}, {3, 12, false, 1}, {4, 5, true, 1}, {77, 12, true, 1}};
    UserQuest->SetSearchQuestList(Board::Equipment, {1, 1});
    UserQuest->StartSearchQuest(1, 1);
    UserQuest->EquipSearchQuestCompleteCount = UserQuest->PartnerSearchQuestCompleteCount = 4;

    UserQuest->RefreshOtherDay();
    decltype(UserQuest->MissionList) kept = {{1}, {3, 12, false, 1}, {4}, {77, 12, true, 1}};
    EXPECT_EQ(Write(UserQuest->MissionList).Dump(), Write(kept).Dump());
    EXPECT_EQ(Slots(UserQuest->EquipSearchQuestList), "2 1* 2 2 ");
    EXPECT_EQ(Slots(UserQuest->PartnerSearchQuestList), "5 5 5 5 ");
    EXPECT_EQ(UserQuest->EquipSearchQuestCompleteCount + UserQuest->PartnerSearchQuestCompleteCount, 0);
}

TEST_F(Quests, ASearchRunsForItsMinutes) {
    UserQuest->SetSearchQuestList(Board::Equipment, {1});
    EXPECT_FALSE(UserQuest->GetAllSearchQuestStart(Board::Equipment));
    EXPECT_TRUE(UserQuest->StartSearchQuest(1, 0));
    EXPECT_TRUE(UserQuest->GetAllSearchQuestStart(Board::Equipment));
    EXPECT_FALSE(UserQuest->SetSearchQuestList(Board::Equipment, {2})) << "a refresh must not be paid for";
    Wait(30 * 60);
    EXPECT_FALSE(UserQuest->GetIsRewardQuest(Board::Equipment));
    Wait(1);
    EXPECT_TRUE(UserQuest->GetIsRewardQuest(Board::Equipment));
    // EndQuestTime ends up with the moment of this call, 12:30:01, and not with the planned end.
    UserQuest->EndSearchQuest(1, 0);
    EXPECT_EQ(Write(UserQuest->EquipSearchQuestList[0]).Dump(),
              R"({"SearchQuestID":1,"IsStartQuest":false,"StartQuestTime":"null",)"
              R"("EndQuestTime":"2027-01-06 12:30:01"})");
    EXPECT_FALSE(UserQuest->GetIsRewardQuest(Board::Equipment));
    EXPECT_EQ(Heard(), "");
}

TEST_F(Quests, FourSearchesADay) {
    UserQuest->SetSearchQuestList(Board::Partner, {5, 5, 5, 5, 5});
    for (int slot = 0; slot < 5; ++slot) UserQuest->StartSearchQuest(5, slot);
    // The second end of slot 0 finds nothing running and is not counted, so three are done after
    // the loop. One more fits the daily four and two do not, which is what the count question
    // answers. Later slot 3 makes the fourth, and slot 4 is left running.
    UserQuest->EndSearchQuest(5, 0);
    UserQuest->EndSearchQuest(5, 0);
    for (int slot : {1, 2}) UserQuest->EndSearchQuest(Board::Partner, slot);
    EXPECT_EQ(Heard(), "AddEventMission PartnerQuest 1");
    EXPECT_FALSE(UserQuest->IsTodayCompleteSearchQuestCount(Board::Partner, 1));
    EXPECT_TRUE(UserQuest->IsTodayCompleteSearchQuestCount(Board::Partner, 2));

    for (int slot : {3, 4}) UserQuest->EndSearchQuest(Board::Partner, slot);
    EXPECT_FALSE(UserQuest->StartSearchQuest(5, 0));
    EXPECT_EQ(Slots(UserQuest->PartnerSearchQuestList), "5 5 5 5 5* ");
    EXPECT_FALSE(UserQuest->IsTodayCompleteSearchQuest(Board::Equipment));
}

TEST_F(Quests, AWrongSlotOrSearchChangesNothing) {
    UserQuest->SetSearchQuestList(Board::Equipment, {1, 77});
    UserQuest->StartSearchQuest(1, 0);
    UserQuest->EquipSearchQuestList[1].IsStartQuest = true;
    Save();
    // The answer is true although slot 0 goes on with search 1, so true does not mean that search
    // 2 was started.
    EXPECT_TRUE(UserQuest->StartSearchQuest(2, 0));
    UserQuest->EndSearchQuest(2, 0);
    // Slots -1 and 2 are out of range for a list of two, 5 belongs to the board that was given no
    // list, and 77 has no row even though its slot is marked as running.
    for (auto [questID, slot] : Cases<int, int>{{1, -1}, {1, 2}, {5, 0}, {9, 0}, {77, 1}}) {
        UserQuest->SetSearchQuest(questID, slot);
        UserQuest->StartSearchQuest(questID, slot);
        UserQuest->EndSearchQuest(questID, slot);
    }
    EXPECT_FALSE(UserQuest->SetSearchQuestList(Board::None, {1}));
    EXPECT_FALSE(UserQuest->GetIsRewardQuest(Board::Equipment));
    EXPECT_FALSE(UserQuest->IsChangedData());
}

TEST_F(Quests, ASchoolTrainsForItsSeconds) {
    Fill(Chart::TrainingSchool, "Level,CompTime\n0,60");
    UserQuest->CompleteTrainingSchool(wee);
    EXPECT_FALSE(UserQuest->IsChangedData());
    // 60 seconds from 12:00:00 end at 12:01:00. The second round begins at 12:01:01, after the
    // extra second, and so ends at 12:02:01.
    for (string end : {"2027-01-06 12:01:00", "2027-01-06 12:02:01"}) {
        EXPECT_FALSE(UserQuest->IsStartTrainingSchool(wee));
        UserQuest->StartTrainingSchool(wee);
        Wait(60);
        UserQuest->StartTrainingSchool(wee);  // it runs on
        EXPECT_EQ(UserQuest->GetCompleteTrainingSchool(wee), end);
        EXPECT_FALSE(UserQuest->IsCompleteTrainingSchool(wee));
        Wait(1);
        EXPECT_TRUE(UserQuest->IsCompleteTrainingSchool(wee));
        UserQuest->CompleteTrainingSchool(wee);
    }
    UserQuest->StartTrainingSchool(wee);
    UserQuest->LevelUpTrainingSchool(wee, 1);
    EXPECT_EQ(UserQuest->GetCompleteTrainingSchool(wee), "") << "a level without a row";
}

}
