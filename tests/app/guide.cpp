/*
 * Plays the quest chain through the guide's pointing hand and the quest button. The fixture jumps
 * to a chosen quest, hands over what fighting would have earned, and then touches whatever the
 * visible hands point at until the current quest counts as complete. Tests on single steps compare
 * the names of the objects pointed at; the last test walks from quest to quest until none is left.
 * Everything acts on the shared records and managers, so a jump must notify the locks and the
 * quest manager before the hands mean anything.
 */
#include <set>

#include "core/ui/ContentLock.h"
#include "records/partner/UserPartner.h"
#include "records/profile/UserData.h"
#include "records/quest/UserQuest.h"
#include "screens/quests/guide/QuestManager.h"
#include "screens/quests/guide/TutorialManager.h"
#include "screens/quests/guide/UI_TutorialIndicator.h"
#include "tests/app/Walking.h"

using Define::QuestType;

// A player who touches nothing but the guide's panel and what its hand points at. A lock that opens too late, a
// missing pointer and a reward too small for the next goal all stop him.
class Guide : public Walking {
protected:
    // Jumps to the first quest of this type in the table, with its progress at zero.
    static void StandAt(QuestType goal) {
        UserQuest->QuestID =
            Where(Chart::Quest->List(), [goal](auto& row) { return row.QuestType == goal; }).at(0)->QuestID;
        UserQuest->QuestNowStep = 0;
        UserQuest->MarkChanged();
        // The record was written directly, so the locks and then the guide have to be told by
        // hand.
        ContentLockManager::instance->CheckContentObjects();
        QuestManager::instance->OnQuestChange();
        Wait();
    }

    // What the fight would have brought by then. All else has to come from the guide's own rewards.
    static void Fight(const Chart::Quest::Item& quest) {
        int count = int(quest.RequestCount);
        // Stages rise one at a time: with a goal of 10 and 7 cleared, three updates are made, and
        // none if 10 is already passed.
        switch (quest.QuestType) {
            case QuestType::StageClear:
                while (UserData->ClearStage < count) UserData->UpdateUserClearStage(UserData->ClearStage + 1);
                return;
            case QuestType::StatAttack:
                while (UserData->Level < 2) UserData->UpdateUserData(0, UserData->MaxExp);
                return;
            case QuestType::LevelUp:
            case QuestType::DefeatEnemy: return Above::AddQuestValue(quest.QuestType, count);
            case QuestType::TrainingAttack:
            case QuestType::TrainingHp: return UserData->UpdateUserData(1000, 0);
            case QuestType::FriendlyEnchant:
                // Needs at least one officer in the list; the first one gets the kills.
                return UserPartner->UpdateMonsterKillOf(UserPartner->PartnerList[0].PartnerID, 10000);
            default: return;
        }
    }

    // Names are joined without a separator, so equality with a single name also proves that no
    // second hand is showing.
    static string Hands() {
        string names;
        for (auto* hand : TutorialManager::instance->Shown()) names += hand->Target().object.name;
        return names;
    }

    // Returns the trail of touched names, with "-" for a round without a target, so that a failure
    // can print it. It gives up after 80 rounds.
    static string Follow() {
        string way;
        for (int touches = 0; touches < 80 && !QuestManager::NowCompleteQuest(); ++touches, Wait(), WatchAd()) {
            auto hands = TutorialManager::instance->Shown();
            // Drops hands that are not in the topmost window, or not on the field while no window
            // is open, and hands whose target is switched off.
            std::erase_if(hands, [](auto* hand) {
                return hand->object.template GetAbove<UI_Popup>() != UI->Top() || hand->Target().isOff;
            });
            // Takes turns among the remaining hands: with two of them, rounds 0, 1 and 2 pick 0, 1
            // and 0, so one that leads nowhere cannot block the walk.
            auto* hand = hands.empty() ? nullptr : hands[touches % hands.size()];
            if (hand) Screen::Reveal(hand->Target().object);
            // The first touch goes to the quest button if no window is open; later ones follow the
            // hands.
            Object* target = !UI->Top() && touches == 0 ? Find("questButton") : nullptr;
            if (!target && hand) target = &hand->Target().object;
            if (target) Touch(*target);
            else if (UI->Top()) UI->BackKey();
            way += " " + (target ? target->name : "-");
        }
        return way;
    }
};

TEST_F(Guide, TheDeepestStepOnTheScreenShowsUntilTheGoalIsReached) {
    StandAt(QuestType::TrainingAttack);
    EXPECT_EQ(Hands(), "commander");
    Tap("commander");
    Wait();
    EXPECT_EQ(Hands(), "_levelUpButton");
    UI->BackKey();
    EXPECT_EQ(Hands(), "commander");
    Above::AddQuestValue(QuestType::TrainingAttack, 5);
    // The hand must vanish at once, before any frame has run, while the notice is looked for after
    // a wait.
    EXPECT_EQ(Hands(), "");
    Wait();
    EXPECT_HAS(TextOf("alarmText"), "보상을 받으세요");
    Tap("questButton");
    EXPECT_FALSE(Find("alarmText"));
}

TEST_F(Guide, ATouchOnAStagesQuestStartsItsBossAndLetsHimFight) {
    StandAt(QuestType::StageClear);
    Pass(3);
    EXPECT_EQ(Hands(), "_spawnBossButton");
    // The second touch comes during the boss fight and must neither end it nor open a window.
    for (int touches = 0; touches < 2; ++touches) {
        Tap("questButton");
        Pass(2);
        EXPECT_EQ(StageManager::instance->StageType, StageType::Boss);
        EXPECT_FALSE(UI->Top());
    }
}

TEST_F(Guide, ItShowsTheWayOutOfABossFightThatForbidsItsGoal) {
    StandAt(QuestType::DG01Enter);
    EXPECT_EQ(Hands(), "");  // as long as the stage's title shows, the dungeons refuse him
    Pass(4);
    EXPECT_EQ(Hands(), "dungeon");
    StageManager::instance->WaitChangeStage(StageType::Boss);
    Pass(4);
    Tap("questButton");
    EXPECT_FALSE(UI->Top());
    EXPECT_EQ(Hands(), "_exitButton");
}

TEST_F(Guide, InABossFightItsHandLeadsOutOfTheSkillWindow) {
    StandAt(QuestType::EquipSkill);
    StageManager::instance->WaitChangeStage(StageType::Boss);
    Pass(4);
    Tap("questButton");
    Wait();
    EXPECT_EQ(Hands(), "closeButton");
    Tap("closeButton");
    Wait();
    EXPECT_EQ(Hands(), "_exitButton");

    Tap("questButton");
    Wait();
    EXPECT_EQ(Hands(), "closeButton");
    // Back in the normal stage, the window is still open and the hand must now point at something
    // in it other than its close button.
    StageManager::instance->WaitChangeStage(StageType::Normal);
    Pass(4);
    ASSERT_TRUE(UI->Top());
    EXPECT_FALSE(Hands().empty() || Hands() == "closeButton") << Hands();
}

TEST_F(Guide, TheHandFindsTheOfficerWhomAnotherGradeHides) {
    for (int partnerID : {1001, 1002}) UserPartner->AddPartner(partnerID, 9);
    StandAt(QuestType::PartnerFusion);
    UI->ShowPopupUI("UI_PartnerPopup");
    Wait();
    Tap("_fusionTab");
    Wait();
    // Choosing the second grade tab puts the wanted card out of sight before the hand is followed.
    Touch(*Find("_gradeTabs")->Children()[1]);
    Wait();
    Tap("_cards");
    Wait();
    EXPECT_HAS(Follow(), "_fusionStartButton");
}

TEST_F(Guide, ItsHandLeadsThroughTheWholeChain) {
    std::set<QuestType> walked;
    while (auto quest = QuestManager::_nowQuestItem()) {
        SCOPED_TRACE(Text("{0} {1}", quest->QuestID, quest->QuestContent));
        Fight(*quest);
        // The first quest of each type is walked by hand; for repeats the count is filled in.
        if (!walked.insert(quest->QuestType).second)  // the way is known; play.pupil pays the first hour's prices
            Above::AddQuestValue(quest->QuestType, int64_t(quest->RequestCount));
        string way = Follow();
        ASSERT_TRUE(QuestManager::NowCompleteQuest()) << way;
        ASSERT_NO_FATAL_FAILURE(ReturnToTheField());
        Tap("questButton");
        // Without this stop, a reward that fails to advance the quest would keep the loop on it
        // forever.
        ASSERT_NE(UserQuest->QuestID, quest->QuestID);
        Wait();
        ASSERT_NO_FATAL_FAILURE(ReturnToTheField());
    }
}
