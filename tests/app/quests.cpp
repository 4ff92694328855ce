#include <set>

#include "core/ui/ContentLock.h"
#include "records/Goods.h"
#include "records/NewDay.h"
#include "records/equipment/UserEquipment.h"
#include "records/event/UserFamiliyEvent.h"
#include "records/partner/UserPartner.h"
#include "records/profile/UserData.h"
#include "records/quest/UserQuest.h"
#include "records/reward/UserReward.h"
#include "scene/guide/QuickMove.h"
#include "screens/lord/growth/LordGrowth.h"
#include "screens/offline/OfflineRewardManager.h"
#include "screens/offline/Spoils.h"
#include "screens/quests/achievements/Achievements.h"
#include "screens/quests/guide/QuestManager.h"
#include "screens/quests/guide/TutorialManager.h"
#include "screens/quests/guide/UI_TutorialIndicator.h"
#include "screens/quests/missions/MissionManager.h"
#include "screens/quests/roulette/Roulette.h"
#include "screens/quests/search/SearchQuestManager.h"
#include "screens/quests/tobal/Tobal.h"
#include "screens/rewards/RewardManager.h"
#include "tables/dungeons/DG03.h"
#include "tables/events/BlossomEventMission.h"
#include "tests/app/Started.h"

using Define::MissionContentType, Define::QuestType;
using Board = SearchQuestManager;

// No frames pass between a claim and its check, so the fight earns nothing meanwhile.
class Quests : public Playing {
protected:
    static void Give(int itemNum, float count) { RewardManager::instance->GetRewardItem(itemNum, count, false); }
    static int64_t DiamondsOf(auto deed) {
        int64_t before = UserData->Jewel;
        deed();
        return UserData->Jewel - before;
    }
    static void NextDay() {
        MoveClock(86400);
        RefreshIfNewDay();
    }
    static void StandAt(QuestType type) {
        auto quest = Where(Chart::Quest->List(), [type](auto& each) { return each.QuestType == type; }).at(0);
        UserQuest->SetQuestCheat(quest->QuestID);
        UserQuest->ClearQuestData();
        ASSERT_FALSE(QuestManager::NowCompleteQuest());
    }
    static void Post(int questID) {  // into every slot
        Board(Chart::SearchQuest->GetItem(questID)->SearchQuestType).Fill();
        for (int slot = 0; slot < 4; ++slot) UserQuest->SetSearchQuest(questID, slot);
    }
    static int OneOf(string_view kind, string_view grade) {
        if (kind == "Partner")
            return Where(Chart::Partner->List(), [&](auto& row) { return row.Grade == grade; }).at(0)->PartnerID;
        auto fits = [&](auto& row) { return row.ItemGrade == grade && ToText(row.EquipmentType) == kind; };
        return Where(Chart::Equipment->List(), fits).at(0)->ItemID;
    }
    void Reenter() {
        Run(0.3f);
        Restart();
        TouchStart();
    }
};

TEST_F(Quests, TheGuideCountsOnlyItsGoalPaysOnceAndEnds) {
    Above::AddQuestValue(QuestType::TrainingHp, 9);
    EXPECT_FALSE(QuestManager::instance->ClaimQuest());
    UserData->UpdateUserTrainingStat(1, 5);
    EXPECT_EQ(DiamondsOf([] { QuestManager::instance->ClaimQuest(), QuestManager::instance->ClaimQuest(); }), 300);
    Reenter();
    EXPECT_EQ(UserQuest->QuestID, 2);

    while (auto quest = QuestManager::_nowQuestItem()) {
        Above::AddQuestValue(quest->QuestType, int64_t(quest->RequestCount));
        ASSERT_TRUE(QuestManager::instance->ClaimQuest()) << quest->QuestID;
    }
    Above::AddQuestValue(QuestType::None, 1);
    EXPECT_FALSE(QuestManager::instance->ClaimQuest());
    EXPECT_FALSE(Find("questButton"));
}

TEST_F(Quests, WhatWasDoneBeforeItWasAskedCounts) {
    UserData->UpdateUserTrainingStat(1, 5);
    UserData->UpdateUserTrainingStat(2, 5);
    UserData->UpdateUserClearStage(3);
    UserData->UpdateUserClearStage(1);
    while (QuestManager::instance->ClaimQuest()) UserData->UpdateUserClearStage(1);
    EXPECT_EQ(QuestManager::NowQuestType(), QuestType::SpawnWeapon);
}

TEST_F(Quests, ADailyMissionPaysOnceADayAndARepeatingOneKeepsItsRest) {
    UserQuest->MissionList = {};
    Above::AddMission(MissionContentType::MonsterDefeat, 12000);
    auto claim = [] { MissionManager::Claim({1, 10}); };
    EXPECT_EQ(DiamondsOf(claim), 300 + 2 * 200);
    EXPECT_EQ(DiamondsOf(claim), 0);
    EXPECT_EQ(MissionManager::Progress(*Chart::Mission->GetItem(9)), 1);
    Reenter();
    EXPECT_EQ(DiamondsOf(claim), 0);
    NextDay();
    EXPECT_EQ(DiamondsOf(claim), 0);
    Above::AddMission(MissionContentType::MonsterDefeat, 3000);
    EXPECT_EQ(DiamondsOf(claim), 300 + 200);
}

TEST_F(Quests, TheDaysTotalLightsTheDotUntilItIsClaimed) {
    Above::AddMission(MissionContentType::DailyMission, 7);
    EXPECT_TRUE(UserQuest->IsPossibleAnyMission(Define::MissionType::Daily));
    EXPECT_EQ(DiamondsOf([] { MissionManager::Claim({9}); }), 700);
    EXPECT_FALSE(UserQuest->IsPossibleAnyMission(Define::MissionType::Daily));
}

TEST_F(Quests, WhoHasNothingLeftToLevelUpLacksNothingForTheDaysTotal) {
    auto counted = [] { return NextDay(), MissionManager::Progress(*Chart::Mission->GetItem(9)); };
    EXPECT_EQ(counted(), 0) << "he has no officer yet";
    Give(1001, 1);
    UserEquipment->EquipmentList[0].ItemLevel = Chart::Equipment->GetItem(1)->MaxLevel;
    EXPECT_EQ(counted(), 1);
    UserPartner->PartnerList[0].PartnerLevel = Chart::Partner->GetItem(1001)->MaxGrade;
    EXPECT_EQ(counted(), 2);
    EXPECT_EQ(DiamondsOf([] { MissionManager::Claim({4, 7}); }), 0);
}

TEST_F(Quests, TrainingCountsForItsMissionByTheLevel) {
    Give(Goods::Gold, 100000);
    auto& training = LordGrowth::RulesOf(LordGrowth::Kind::Training);
    training.raise(training.offer(1, 10));
    auto isTraining = [](auto& row) { return row.MissionContentType == MissionContentType::UpgradeGold; };
    EXPECT_EQ(MissionManager::Progress(*Where(Chart::Mission->List(), isTraining).at(0)), 10);
}

TEST_F(Quests, AMissionCountsForTheEventsMissionsOfItsName) {
    Above::AddMission(MissionContentType::EnterDungeon, 2);
    for (auto& mission : Chart::BlossomEventMission->List())
        EXPECT_EQ(UserFamiliyEvent->GetNowEventMissionCount(mission.MissionID),
                  mission.MissionContentType == Define::EventMissionContentType::EnterDungeon ? 2 : 0);
}

TEST_F(Quests, AchievementsArePaidOnceAndInTheirOrder) {
    StandAt(QuestType::GetAchievement);
    UserData->UpdateUserTrainingStat(1, 500);
    EXPECT_FALSE(Achievements::Claim({2}));
    EXPECT_EQ(DiamondsOf([] { Achievements::Claim({1, 2, 3}); }), 100 + 200);
    EXPECT_TRUE(QuestManager::NowCompleteQuest());
    Reenter();
    EXPECT_FALSE(Achievements::Claim({1, 2, 3}));
    EXPECT_EQ(Achievements::Current(Define::AchievementType::ThroneUp).at(0)->AchievementID, 3);
}

TEST_F(Quests, TheRouletteKeepsItsLimitsAndLosesNoSpinOfARound) {
    StandAt(QuestType::UseRullete);
    EXPECT_FALSE(Roulette::Spin(false));
    Give(Goods::Diamond, 100000);
    auto spins = [](bool byAd) {
        int count = 0;
        while (Roulette::Spin(byAd)) ++count;
        return count;
    };
    for (auto [paid, byAd] : {std::pair{20, 3}, {20, 3}, {4, 0}}) {
        NextDay();
        EXPECT_EQ(spins(false), paid);
        EXPECT_EQ(spins(true), byAd);
    }
    EXPECT_TRUE(QuestManager::NowCompleteQuest());
    int extras = 0;
    while (Roulette::ClaimExtra()) ++extras;
    EXPECT_EQ(extras, 5);
    std::optional<Roulette::Prize> prize;
    int64_t gain = DiamondsOf([&] { prize = Roulette::Spin(false); });
    EXPECT_EQ(gain, prize.value().granted.Get(Goods::Diamond) - 300);
    EXPECT_FALSE(Roulette::IsExtraDue());
}

TEST_F(Quests, EachWayToPayForASubjugationHasItsOwnLimit) {
    using enum Tobal::Payment;
    StandAt(QuestType::UseTobal);
    EXPECT_FALSE(Tobal::Go(Diamonds));
    Give(Goods::Diamond, 5000);
    Give(Goods::TobalTicket, 4);
    UserData->UpdateAdsOn(AdsType::ATTACK);
    auto counted = UserData->AttackAdsKillCount;
    for (auto [payment, limit] : {std::pair{Ad, 2}, {Diamonds, 3}, {Ticket, 4}}) {
        float gold = UserData->Money;
        int count = 0;
        while (Tobal::Go(payment)) ++count;
        EXPECT_EQ(count, limit);
        EXPECT_GT(UserData->Money, gold);
    }
    EXPECT_EQ(UserData->AttackAdsKillCount, counted) << "these are no kills";
    EXPECT_LT(UserData->Jewel, 5000);
    EXPECT_TRUE(QuestManager::NowCompleteQuest());
    NextDay();
    EXPECT_TRUE(Tobal::Go(Ad));
    EXPECT_FALSE(Tobal::Go(Ticket));
}

TEST_F(Quests, EveryDungeonPaysAndTheCountryDungeonDrawsOfficersAndStones) {
    using enum EnumDungeonType;
    for (auto dungeon : {DG01, DG02, DG03, DG04, DG05, DG06, DG07, DG08}) {
        auto reward = RewardManager::GetDungeonReward(dungeon, 3, 2);
        EXPECT_FALSE(reward.empty());
        for (auto [itemNum, count] : reward)
            EXPECT_FALSE(RewardManager::instance->GetRewardItem(itemNum, count, false).empty()) << itemNum;
    }

    const auto& row = *Chart::DG03->GetItem(3);
    float officers = 0, stones = 0;
    for (auto [itemNum, count] : RewardManager::GetDungeonReward(DG03, 3, 4))
        if (Holds(row.SoulStoneNums, itemNum)) stones += count;
        else if (Chart::Partner->GetItem(itemNum)->Grade == Chart::Item->GetItem(row.DropItemList[0])->Grade)
            officers += count;
    EXPECT_EQ(officers, 4 * row.DropItemCount[0]);
    EXPECT_EQ(stones, 4 * row.TotalSoulStoneCount);
    EXPECT_EQ(UserPartner->PartnerSpawnCount, 0);
}

TEST_F(Quests, TheBondsGoalCountsTheLevelsGained) {
    int partner = OneOf("Partner", "B");
    Give(partner, 1);
    StandAt(QuestType::EnchantBrother);
    EXPECT_EQ(QuestManager::Progress(), 0);
    UserPartner->GetItem(partner)->PartnerBrotherLevel = 3;
    EXPECT_EQ(QuestManager::Progress(), 2);
}

TEST_F(Quests, TheDropsOfManyKillsComeNearWhatWasPromised) {
    auto expected = Spoils::Expected(50000), paid = OfflineRewardManager::GetOfflineRewardItem(50000);
    EXPECT_GT(expected.size(), 4u);
    for (auto [itemNum, count] : expected) EXPECT_NEAR(paid.Get(itemNum) / count, 1, 0.2) << itemNum;
}

TEST_F(Quests, ADispatchTakesSpareEquipmentAndPaysWhenItsTimeIsOver) {
    StandAt(QuestType::EquipmentQuest);
    Post(3);
    Board board(Board::Type::Equipment);
    int ring = OneOf("Ring", "C"), weapon = OneOf("Weapon", "C");
    Give(ring, 3);
    Give(weapon, 1);  // the first copy is never sent
    EXPECT_FALSE(board.StartBatch(0));
    EXPECT_EQ(UserEquipment->GetItemCount(ring), 2);
    Give(weapon, 1);
    EXPECT_EQ(board.StartAll(), 1);
    EXPECT_EQ(UserEquipment->GetItemCount(ring), 1);
    EXPECT_TRUE(QuestManager::NowCompleteQuest());
    Give(Goods::Diamond, 100);
    for (int item : {ring, weapon}) Give(item, 3);
    EXPECT_EQ(board.StartAll(), 3);
    EXPECT_EQ(DiamondsOf([&] { board.Refresh(); }), 0) << "nothing is left to refresh";
    MoveClock(7000);
    EXPECT_FALSE(board.Claim(0));
    Reenter();
    NextDay();
    EXPECT_EQ(DiamondsOf([&] { board.Claim(0), board.Claim(0); }), 200);
}

TEST_F(Quests, APartnerGoesOnOneDispatchAndOneBeyondTheLimitWaitsForTomorrow) {
    Post(7);
    Board board(Board::Type::Partner);
    int hero = OneOf("Partner", "A");
    Give(hero, 1);
    Give(OneOf("Partner", "B"), 1);
    EXPECT_EQ(board.StartAll(), 1);
    UserQuest->PartnerSearchQuestCompleteCount = 4;
    Give(Goods::Diamond, 100);
    EXPECT_EQ(DiamondsOf([&] { board.Refresh(); }), 0) << "new quests could not be begun today";
    MoveClock(7300);
    EXPECT_FALSE(board.ClaimAll());
    NextDay();
    EXPECT_EQ(DiamondsOf([&] { board.ClaimAll(); }), 200);
    EXPECT_EQ(UserPartner->GetItem(hero)->PartnerQuestSlotNum, -1);
    EXPECT_EQ(UserPartner->GetKillCount(Define::PartnerCountryType(Chart::Partner->GetItem(hero)->CountryType)), 0);
}

TEST_F(Quests, AnAdFinishesOnlyTheDispatchForWhichItWasWatched) {
    Post(7);
    Board board(Board::Type::Partner);
    Give(OneOf("Partner", "A"), 1);
    Give(OneOf("Partner", "B"), 1);
    EXPECT_FALSE(board.FinishEarly(0, 7));
    EXPECT_EQ(board.StartAll(), 1);
    EXPECT_FALSE(board.FinishEarly(0, 8));
    UserQuest->PartnerSearchQuestCompleteCount = 4;
    EXPECT_FALSE(board.CanFinishEarly(0) || board.FinishEarly(0, 7));
    UserQuest->PartnerSearchQuestCompleteCount = 3;
    EXPECT_EQ(DiamondsOf([&] { board.FinishEarly(0, 7), board.FinishEarly(0, 7); }), 200);
    EXPECT_EQ(board.CompletionsLeft(), 0);
}

TEST_F(Quests, ATouchOnEachKindOfGoalEndsAtAButtonWithTheHand) {
    Run(3);  // some windows wait for the fight
    Give(OneOf("Partner", "D"), 1);
    UserPartner->UpdateMonsterKillOf(OneOf("Partner", "D"), 100000);
    Give(UserEquipment->StartWeaponID, 1);
    std::set<QuestType> tried = {QuestType::StageClear, QuestType::DefeatEnemy, QuestType::AutoStageClear,
                                 QuestType::AutoSkill, QuestType::LevelUp};  // these have no window
    for (auto& quest : Chart::Quest->List()) {
        if (!tried.insert(quest.QuestType).second) continue;
        SCOPED_TRACE(quest.QuestContent);
        UserData->Rank = quest.QuestType == QuestType::DiceSet01;
        UserData->HorseRank = quest.QuestType == QuestType::HorseStat;
        UserQuest->QuestID = quest.QuestID;
        ContentLockManager::instance->CheckContentObjects();
        QuestManager::instance->OnQuestChange();
        Tap("questButton");
        Run(0.3f);
        auto hands = TutorialManager::instance->Shown();
        EXPECT_TRUE(UI->Top() && !hands.empty() && !hands[0]->IsInTab());
        UI->CloseAllPopupUI();
    }
}
