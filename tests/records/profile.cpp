/*
 * Puts the player's main record, reached through UserData, through gains, costs, levels, ranks,
 * dice and ad buffs. A test fills the design tables it needs, binds signals to names with Hear,
 * acts, and then compares fields, stored JSON and collected calls. Heard() empties its list when
 * read, so an expectation covers only what came since the reading before it. Several tests lean on
 * a row being absent from a table, so adding rows can change their meaning.
 */
#include "records/Amounts.h"
#include "records/Goods.h"
#include "records/profile/AdsBuffManager.h"
#include "server/data/ConstValue.h"
#include "server/data/ContentLock.h"
#include "server/data/Expression.h"
#include "tables/draws/DiceRandom.h"
#include "tables/growth/Book.h"
#include "tables/growth/BookRank.h"
#include "tables/growth/HorseRank.h"
#include "tables/growth/HorseStat.h"
#include "tables/growth/Rank.h"
#include "tables/growth/RankStat.h"
#include "tables/growth/Stat.h"
#include "tables/stages/StageInfo.h"
#include "tests/records/Player.h"

namespace {

using enum EnumDungeonType;

class Profile : public Player {
protected:
    // The cost of a step is perLevel times the level to be reached: with 50, leaving level 1 takes
    // 50 * 2 = 100 and leaving level 3 takes 50 * 4 = 200.
    static void NeedExp(int perLevel) { Fill(Chart::Expression, Text("ExpressionType,C\nLevelExp,{0}", perLevel)); }
};

TEST_F(Profile, ALifeStory) {
    // Amounts sit at the edges of their types: 9'007'199'254'740'993 is 2^53 + 1, which a double
    // would round, and 16777216 is 2^24, beyond which a float skips whole numbers. Item 5009 gets
    // 3e38 twice, so the sum has to stop at the float maximum.
    LiveThrough({
        [] { UserData->UpdateUserData(123456.79f, 54321.1f); },
        [] { UserData->AddDiamond(9'007'199'254'740'993); },
        [] { UserData->AddGoods({{6016, 0.1f}, {5009, 3e38f}, {5004, 16777216}, {5015, 2}}); },
        [] { UserData->AddGood(5009, 3e38f); },
        [] { UserData->RemoveGood(5070, 1); },
        [] { UserData->UpdateUserDice(2.5f); },
        [] { UserData->UpdateUserClearStage(12); },
        [] { UserData->MoveNowStage(13); },
        [] { UserData->SetDungeonLevel(DG02, 1.2345678901234567e45); },
        [] { UserData->AddDungeonCount(DG08, 4); },
        [] {
        UserData->UpdateUserTrainingStat(3, 10);
        UserData->UpdateUserTrainingStat(1, 1);
    },
        [] { UserData->UpdateUserLevelUpStat(2, 1); },
        [] { UserData->UpdateUserRankStat(0); },
        [] { UserData->UpdateRank(2); },
        [] { UserData->UpdateUserPagiStat(2); },
        [] { UserData->LevelUpBooksStat(1); },
        [] { UserData->TryHorseRankUp(); },
        [] { UserData->LevelUpHorseStat(1); },
        [] { UserData->SetDiceList(3, {{4, "S", false, 0.037f}}); },
        [] { UserData->SetChangeSlotNum(3); },
        [] { UserData->SetSlotLock(0, true); },
        [] { UserData->UpdateAdsOn(AdsType::GOLD); },
        [] { UserData->AddAdsKillCount(1200); },
        [] { UserData->UpdateTryAdsLevelUp(AdsType::GOLD); },
        [] { UserData->RefreshOtherDay(); },
        [] { UserData->SetFlagAndMark(6, 12); },
        [] { UserData->PurchaseAds(); },
    });
    EXPECT_EQ(UserData->Jewel, 9'007'199'254'740'993);
    EXPECT_EQ(UserData->DungeonClearLevel[DG02], 1.2345678901234567e45);
    EXPECT_EQ(UserData->GetGoodCount(5009), std::numeric_limits<float>::max());
}

TEST_F(Profile, EachGoodReachesItsPlaceAndIsTold) {
    Hear("Jewel", UserData->HandleJewelChange);
    Hear("JustJewel", UserData->HandleJustJewelChange);
    Hear("Money", UserData->HandleMoneyChange);
    Hear("Honor", UserData->HandleHonorChange);
    Hear("Crystal", UserData->HandleCrystalChange);
    Hear("Dice", UserData->HandleDiceChange);
    Hear("Good", UserData->HandleGoodChange);
    Hear("Free", UserData->HandleChangeFreeSpawnItem);
    Hear("Batch", UserData->HandleJustPartnerBatchItemChange);
    // The rows share one record, so order matters: NAN leaves the 7.5 of the row before. Jewels
    // take whole numbers, so 2.9 adds 2, and 1e30 stops at the int64 maximum. A negative count is
    // refused for 5015 but taken for 5081. The signal goes out even when the amount stays the
    // same.
    for (auto [itemID, count, held, told] : Cases<int, float, float, string>{
             {5001, 7.5f, 7.5f, "Money 7.5"},
             {5001, NAN, 7.5f, "Money 7.5"},
             {5002, 2.9f, 2, "Jewel 2, JustJewel"},
             {5002, -0.5f, 2, "Jewel 2, JustJewel"},
             {5002, 1e30f, float(INT64_MAX), "Jewel 9223372036854775807, JustJewel"},
             {5003, 4, 4, "Honor 4"},
             {5004, 5, 5, "Crystal 5"},
             {5006, 6, 6, "Dice 6"},
             {5015, 3, 3, "Good 5015 3"},
             {5015, -2, 3, "Good 5015 3"},
             {5026, 1, 1, "Good 5026 1, Batch"},
             {5081, -1, -1, "Good 5081 -1, Free"},
         }) {
        UserData->AddGood(itemID, count);
        EXPECT_EQ(UserData->GetGoodCount(itemID), held) << itemID;
        EXPECT_EQ(Heard(), told);
    }
    UserData->RemoveGood(5015, 10);
    EXPECT_EQ(UserData->GetGoodCount(5015), 0);
    EXPECT_FALSE(UserData->IsHaveGood(5001, 1));
}

TEST_F(Profile, WhoFollowsAGoodHearsOfEveryWayToIt) {
    Fill(Chart::Stat, "StatID,NeedCount,MaxLevel\n2,1,8");
    Hear("Changed", Goods::OnChange);
    // A gain of 3, a loss of 1 and a payment of 1 must each signal once. The 1 left of item 5003
    // pays for the stat level after the loop.
    for (int itemID : {5001, 5002, 5003, 5004, 5005, 5006, 5009, 5015, 5016}) {
        UserData->AddGoods({{itemID, 3}});
        UserData->RemoveGood(itemID, 1);
        EXPECT_TRUE(Goods::Pay(itemID, 1));
        EXPECT_EQ(Heard(), Text("Changed {0}, Changed {0}, Changed {0}", itemID));
    }
    UserData->UpdateUserLevelUpStat(2, 1);
    EXPECT_EQ(Heard(), "Changed 5003");
    UserData->UpdateUserStatReset();
    EXPECT_EQ(Heard(), "Changed 5003");
    UserData->UpdateUserData(5, 0);
    EXPECT_TRUE(Heard().ends_with("Changed 5001"));
}

TEST_F(Profile, ABatchOfGoodsLosesNothing) {
    UserData->AddGoods({{5000, 1}, {5005, 10}, {5002, 3}, {5009, 4}});
    EXPECT_EQ(UserData->Exp, 1);
    EXPECT_EQ(UserEquipment->EquipmentStone, 10);
    EXPECT_EQ(UserData->Jewel, 3);
    EXPECT_EQ(Write(UserData->GoodsDicts).Dump(), R"({"5001":0.0,"5009":4.0})");

    UserData->AddGoods({{5026, 8}, {9500, 1}});  // nothing spends these: they are opened
    // Only the sum is fixed, not how the eight spread over the four items. AddGood kept 5026 under
    // its own number in the table above; AddGoods opens it.
    EXPECT_EQ(Sum(IDs{5022, 5023, 5024, 5025}, [](int itemID) { return UserData->GetGoodCount(itemID); }), 8);
    EXPECT_TRUE(UserData->IsAdsPurchase);
}

TEST_F(Profile, SoulStonesAreTakenAllOrNone) {
    UserData->AddGood(6011, 5);
    // From 5, taking 6 or -1 is refused, 3 leaves 2, and the second 3 is refused whole instead of
    // taking the last 2.
    for (int count : {6, -1, 3, 3}) UserData->RemovePartnerSoulStone(6011, count);
    EXPECT_EQ(UserData->GetGoodCount(6011), 2);
}

TEST_F(Profile, AFreeSummonWaitsForItsMenu) {
    Fill(Chart::ContentLock, "ContentType,LockType,OpenValue\nRing,Stage,5");
    UserData->AddGood(5075, 1);
    EXPECT_FALSE(UserData->GetIsHaveFreeSpawnItem());
    UserData->UpdateUserClearStage(5);
    EXPECT_TRUE(UserData->GetIsHaveFreeSpawnItem());
}

TEST_F(Profile, ExperienceRaisesLevels) {
    NeedExp(50);  // 100 for level 2, 150 for level 3
    Hear("Stat", UserData->HandleJustStatChange);
    Hear("LevelUp", UserData->HandleChangeLevelUp);
    Hear("Exp", UserData->HandleGetExp);
    UserData->UpdateUserData(5, 0);
    // A full bar does not raise the level: 100 of 100 stays at level 1. With 151 more it holds
    // 251; 251 - 100 = 151 is above the 150 of level 2, and 151 - 150 = 1 remains at level 3. Each
    // level pays one Honor and sends its own Stat, while LevelUp comes once for both.
    UserData->UpdateUserData(0, 100);
    EXPECT_EQ(Heard(), "Exp 0, UpdateUserUI, Exp 100");
    UserData->UpdateUserData(0, 151);
    EXPECT_EQ(Heard(),
              "CheckChoboPanel, Stat, CheckChoboPanel, Stat, StartLevelUpPopup, LevelUp, UpdateUserUI, Exp 151");
    EXPECT_EQ(std::tuple(UserData->Level, UserData->Exp, UserData->MaxExp, UserData->Honor), std::tuple(3, 1, 200, 2));
    UserData->UpdateUserData(0, 1e10f);
    EXPECT_LE(UserData->Exp, UserData->MaxExp);
}

TEST_F(Profile, LevellingEndsWhateverTheCurveAndTheGain) {
    // A cost of 0 or below would never use up the gain, and infinity does not shrink by
    // subtraction, so a plain loop would not end. The level must stay 1 in all four cases.
    for (auto [perLevel, exp] : Cases<int, float>{{0, 10}, {-5, 10}, {50, 1e30f}, {50, INFINITY}}) {
        NeedExp(perLevel);
        UserData->UpdateUserData(0, exp);
        EXPECT_EQ(UserData->Level, 1);
    }
}

TEST_F(Profile, OnlyANewStageIsSavedRankedAndLogged) {
    Hear("Cleared", UserData->HandleChangeStageLevelUp);
    UserData->UpdateUserClearStage(10);
    EXPECT_FALSE(Contains(Heard(), "UpdateUserRankScore"));
    UserData->UpdateUserClearStage(11);
    EXPECT_EQ(Heard(),
              "Cleared, UpdateUserRankScore Stage, UpdateAllGameData, AddMission StageClear 1, "
              "SetQuestValue StageClear 11");
    EXPECT_TRUE(Logged().ends_with(R"(StageClear {"스테이지 ":"STAGE_11"} 14)"));
    // Going back to 4 still passes 4 on as a quest value, but saves nothing and leaves ClearStage
    // at 11.
    UserData->UpdateUserClearStage(4);
    EXPECT_EQ(Heard(), "SetQuestValue StageClear 4");
    EXPECT_EQ(UserData->ClearStage, 11);
}

TEST_F(Profile, ASweepSpendsKeysOnlyForAReward) {
    Fill(Chart::StageInfo, "StageType,NeedItem\nDG01,7001\nDG04,7004");
    UserData->AddGoods({{7001, 10}, {7004, 10}});
    UserData->SetDungeonLevel(DG04, 1e20);
    // The reward is asked for before keys are spent: with nobody answering, and again with an
    // empty answer, all 10 keys remain.
    EXPECT_EQ(ErrorOf([] { UserData->GetDungeonSweepClearReward(DG04, 3, false); }), "nobody answers GetDungeonReward");
    Above::GetDungeonReward = {this, [](auto...) { return Map<int, float>(); }};
    EXPECT_TRUE(UserData->GetDungeonSweepClearReward(DG04, 3, false).empty());
    EXPECT_EQ(UserData->GetDungeonKeyCount(DG04), 10);

    // The stub makes an item number with int(level), so the 1e20 set above has to arrive already
    // limited to INT_MAX; casting the raw value would be undefined.
    Above::GetDungeonReward = {
        this, [](EnumDungeonType, double level, int64_t count) { return Map<int, float>{{int(level), float(count)}}; }};
    EXPECT_EQ(UserData->GetDungeonSweepClearReward(DG04, 3, false).Get(INT_MAX), 3);
    // With true as the last argument the sweep costs no key, so only the 3 from before are gone.
    EXPECT_FALSE(UserData->GetDungeonSweepClearReward(DG04, 1, true).empty());
    EXPECT_EQ(UserData->GetDungeonKeyCount(DG04), 7);
    EXPECT_TRUE(UserData->GetDungeonSweepClearReward(DG01, 1, false).empty()) << "never cleared";
    EXPECT_EQ(UserData->GetDungeonKeyCount(DG01), 10);
}

TEST_F(Profile, TheNewcomersBuff) {
    // The record is at level 1, so an end level of 2 covers it and 1 does not: the end is
    // exclusive. 0.9 does not switch the event on.
    for (auto [event, endLevel, holds] : Cases<float, int, bool>{{1, 2, true}, {1, 1, false}, {0.9f, 2, false}}) {
        Fill(Chart::ConstValue,
             Text("StringName,Value\nCONST_CHOBO_EVENT,{0}\nCONST_CHOBO_END_LEVEL,{1}", event, endLevel));
        EXPECT_EQ(UserData->IsChoboBuff(), holds);
    }
}

TEST_F(Profile, StatPointsAreSpentAndRefunded) {
    Fill(Chart::Stat, "StatID,NeedCount,MaxLevel\n1,3,8");
    UserData->LevelUpStatList[1].StatLevel = 4;  // which has no design row
    UserData->AddHonor(30);
    UserData->UpdateUserLevelUpStat(1, 7);
    UserData->UpdateUserTrainingStat(3, 5);
    UserData->UpdateUserTrainingStat(4, 5);
    EXPECT_EQ(Heard(), "SetQuestValue StatAttack 7, SetQuestValue TrainingHpRecovery 5");
    // 30 Honor less 7 * 3 leaves 9. The first free level takes stat 1 from 7 to 8, the second
    // changes nothing. The reset refunds by level held, the free one included: 8 * 3 + 9 = 33.
    // Stat 2 has no row, so it is neither raised nor refunded.
    for (int statID : {1, 1, 2, 3}) UserData->UpdateUserStatStat(statID);  // for free, and only up to its cap
    EXPECT_EQ(UserData->Honor, 9);
    UserData->UpdateUserStatReset();
    EXPECT_EQ(UserData->Honor, 8 * 3 + 9);
    EXPECT_EQ(Write(UserData->LevelUpStatList).Dump(), R"([{"StatID":1,"StatLevel":0},{"StatID":2,"StatLevel":4}])");
}

TEST_F(Profile, AnOfficeRankNeedsEveryStatAndARow) {
    // Both rows of RankStat must be raised before a rank-up is possible, and the climb ends at 3
    // because there is no row 4.
    Fill(Chart::Rank, "RankID,UnlockLevel\n0,0\n1,1\n2,0\n3,0");
    Fill(Chart::RankStat, "RankStatID\n0\n1");
    UserData->UpdateUserRankStat(0);
    EXPECT_FALSE(UserData->IsOkCheckRankUp());
    UserData->UpdateUserRankStat(1);
    EXPECT_TRUE(UserData->IsOkCheckRankUp());

    Hear("Rank", UserData->HandleRankStatChange);
    Hear("Batch", UserPartner->OnPartnerBatchChange);
    UserData->UpdateRank(2);
    EXPECT_EQ(Heard(), "SetQuestValue RankUp 2, Rank, Batch");
    UserData->UpdateRank(3);
    EXPECT_TRUE(Heard().starts_with("ChatContents UserRankUp 3 0"));
    EXPECT_FALSE(UserData->IsOkCheckRankUp());
    EXPECT_FALSE(UserData->UpdateRank(4));
    EXPECT_EQ(UserData->Rank, 3);
    EXPECT_EQ(Heard(), "");
}

TEST_F(Profile, ABookRankNeedsEveryBook) {
    Fill(Chart::Book, "StatID\n1\n2");
    Fill(Chart::BookRank, "RankID,UnlockLevel,MaxRank\n0,0,1\n1,1,1\n2,1,1");
    EXPECT_FALSE(UserData->TryBookRankUp());
    // The pointer is taken early and read at the end, so the entry has to stay in place through
    // the later level-ups and the rank-up.
    auto* held = UserData->GetBookStatData(1);
    UserData->LevelUpBooksStat(1);
    EXPECT_FALSE(UserData->TryBookRankUp());
    UserData->LevelUpBooksStat(2);
    EXPECT_TRUE(UserData->TryBookRankUp());
    EXPECT_EQ(Heard(), "SetInteligentFX, UpdateAllGameData");
    EXPECT_FALSE(UserData->TryBookRankUp()) << "the top rank";
    EXPECT_EQ(held->RankStatLevel, 1);
}

TEST_F(Profile, AHorseFromTheFirstToTheLastAwakening) {
    Fill(Chart::HorseStat, "StatID,Upgrade\n2,0\n9,1\n1,0");
    Fill(Chart::HorseRank, "RankID\n0\n1\n2\n3\n4\n5");
    string shown = "ChangeModelByRankNum 0, RestartNormalStage, ShowHorseRankUp 0, UpdateAllGameData";
    EXPECT_FALSE(UserData->GetHorseStatData(1));
    EXPECT_TRUE(UserData->TryHorseRankUp());
    EXPECT_EQ(Heard(), "AddQuestValue HorseGradeC 1, RefreshSkillSlotUIByRank, " + shown);
    EXPECT_EQ(Write(UserData->HorseStatList).Dump(),
              R"([{"HorseStatID":2,"HorseStatLevel":0},{"HorseStatID":1,"HorseStatLevel":0}])");

    auto* awakening = UserData->GetHorseStatData(9);
    // A rank needs both stats at the next hundred, so raising stat 1 alone is not enough, and the
    // rank-ups come at 100, 200 and 300. Going on to 310 shows the cap: 2 * 300 = 600.
    for (int level = 1; level <= 310; ++level) {
        UserData->LevelUpHorseStat(1);
        EXPECT_FALSE(UserData->TryHorseRankUp());
        UserData->LevelUpHorseStat(2);
        EXPECT_EQ(UserData->TryHorseRankUp(), level % 100 == 0) << level;
    }
    EXPECT_EQ(UserData->GetAllHorseStatLevel(), 600);

    // 1800 is the exact threshold. This success is the fifth, after the first rank and the three
    // of the loop, hence rank 5.
    awakening->HorseStatLevel = 1799;
    EXPECT_FALSE(UserData->TryHorseAwakeningRankUp());
    awakening->HorseStatLevel = 1800;
    Heard();
    EXPECT_TRUE(UserData->TryHorseAwakeningRankUp());
    EXPECT_EQ(Heard(), shown);
    EXPECT_FALSE(UserData->TryHorseAwakeningRankUp()) << "there is no rank 6";
    EXPECT_EQ(UserData->HorseRank, 5);

    Fill(Chart::HorseRank, "RankID\n6");
    // Here the total counts: 600 ordinary levels plus 2399 fall short, plus 2400 make 3000.
    for (int levels : {2999, 3000}) {
        awakening->HorseStatLevel = levels - 600;
        EXPECT_EQ(UserData->TryHorseAwakeningChowalRankUp(), levels == 3000);
    }
}

TEST_F(Profile, TheDiceOfTheSlotInUseCount) {
    using Define::StatType;
    Fill(Chart::DiceRandom, "DiceRandomID,StatType\n1,HpRatio");
    // Nine dice are offered, but the rank at the time of setting decides how many count: 2 at rank
    // 1, giving 2 * 0.25 = 0.5, and 7 at rank 10, giving 1.75. Slot 0 keeps its 2 after the rank
    // has risen.
    vector<BackendData::GameData::DiceData> rolled(9, {1, "A", false, 0.25f});
    UserData->Rank = 1;
    UserData->SetDiceList(0, rolled);
    EXPECT_EQ(Heard(), "AddQuestValue DiceSet01 1");
    UserData->Rank = 10;
    UserData->SetDiceList(1, rolled);
    UserData->SetDiceList(7, rolled);
    UserData->SetSlotLock(-1, true);
    UserData->SetSlotLock(7, true);

    EXPECT_EQ(UserData->GetDiceStat(StatType::HpRatio), 0.5f);
    EXPECT_EQ(UserData->GetDiceStat(StatType::AttackPlus), 0);
    UserData->SetChangeSlotNum(1);
    EXPECT_EQ(UserData->GetDiceStat(StatType::HpRatio), 1.75f);
    EXPECT_FALSE(UserData->IsEverythingNoDiceStat());
    UserData->SetChangeSlotNum(2);
    EXPECT_TRUE(UserData->IsEverythingNoDiceStat());

    UserData->DiceDict.Remove(4);
    UserData->AddDiceData();
    EXPECT_EQ(UserData->GetDiceList(0)->size(), 7) << "a slot that is there keeps its dice";
    EXPECT_EQ(UserData->GetDiceList(4)->size(), 1);
}

TEST_F(Profile, AnAdBuffRunsHalfAnHourOfTheClockAcrossNewYearAndARestart) {
    Clock::Set(DateTime::Of(2027, 12, 31, 14, 50));  // ten minutes before midnight in Korea
    vector<AdsType> ended;
    AdsBuffManager::instance->OffAdsBuff += {this, [&](AdsType type) { ended.push_back(type); }};
    UserData->UpdateAdsOn(AdsType::GOLD);
    EXPECT_EQ(Heard(), "OnAdsBuffOn GOLD");
    EXPECT_EQ(UserData->GoldAdsOnTime, "12/31/2027 11:50:00 PM");
    ExpectToSurviveRestart();

    // 1798 + 1 seconds keep the buff on even at a time scale of 100, because it follows the clock
    // and not scaled game time; 1.1 more pass the 1800.
    Wait(1798);
    Time::scale = 100;
    Run(1);
    Time::scale = 1;
    EXPECT_EQ(UserData->GetAdsBuffAbilValue(AdsType::GOLD), 0.5f);
    EXPECT_TRUE(ended.empty());
    Run(1.1f);
    EXPECT_EQ(UserData->GetAdsBuffAbilValue(AdsType::GOLD), 0);
    EXPECT_EQ(ended, vector{AdsType::GOLD});

    UserData->UpdateAdsOn(AdsType::GOLD);
    Wait(1800);  // it runs out during the ad for the next one
    UserData->UpdateAdsOn(AdsType::HP);
    Run(0.1f);
    EXPECT_EQ(ended, (vector{AdsType::GOLD, AdsType::GOLD}));

    UserData->GoldAdsOnTime = "soon";
    EXPECT_FALSE(UserData->GetIsAdsBuffOn(AdsType::GOLD));
}

TEST_F(Profile, ThreeAdBuffsADayOrAllForGood) {
    constexpr AdsType types[] = {AdsType::ATTACK, AdsType::HP, AdsType::GOLD, AdsType::EXP};
    // Each type has its own allowance of three a day. The wait of 1800 seconds ends a round's
    // buffs, so the false of the fourth round means a refusal.
    for (bool isOn : {true, true, true, false}) {
        for (auto type : types) {
            UserData->UpdateAdsOn(type);
            EXPECT_EQ(UserData->GetIsAdsBuffOn(type), isOn);
        }
        Wait(1800);
    }
    // The new day sets the counts to 0 but keeps their keys, and gives back the uses of the buffs.
    UserData->DungeonAdsSweepCount[DG03] = 2;
    UserData->RefreshOtherDay();
    EXPECT_EQ(Write(UserData->DungeonAdsSweepCount).Dump(), R"({"DG01":0,"DG03":0})");
    for (auto type : types) {
        UserData->UpdateAdsOn(type);
        EXPECT_TRUE(UserData->GetIsAdsBuffOn(type));
    }
    Wait(1800);
    Run(0.1f);

    // After the purchase the buffs stay on past a full day without a signal, and the view count
    // keeps the 1 used since the new day.
    UserData->PurchaseAds();
    Heard();
    Wait(86400);
    Run(0.1f);
    EXPECT_EQ(Heard(), "");
    EXPECT_EQ(UserData->GetAdsBuffAbilValue(AdsType::ATTACK), 1);
    EXPECT_EQ(UserData->GetAdsBuffViewCount(AdsType::HP), 1);
}

TEST_F(Profile, KillsRaiseTheBuffsThatAreOn) {
    UserData->UpdateAdsOn(AdsType::ATTACK);
    // Kills count only for a buff that is on, so EXP stays at 0. 2599 and the default of 1 make
    // 2600; the two tries spend 2000 together and leave 600.
    UserData->AttackAdsLevel = 2;
    UserData->AddAdsKillCount(2599);
    UserData->AddAdsKillCount();
    UserData->UpdateTryAdsLevelUp(AdsType::ATTACK);
    UserData->UpdateTryAdsLevelUp(AdsType::ATTACK);
    EXPECT_EQ(UserData->GetAdsKillCount(AdsType::ATTACK), 600);
    EXPECT_EQ(UserData->GetAdsKillCount(AdsType::EXP), 0);
    EXPECT_FLOAT_EQ(UserData->GetAdsBuffAbilValue(AdsType::ATTACK), 1.3f);

    UserData->AttackAdsLevel = 1000;
    UserData->AddAdsKillCount(1e7);
    UserData->UpdateTryAdsLevelUp(AdsType::ATTACK);
    EXPECT_EQ(UserData->AttackAdsLevel, 1000);
}

}
