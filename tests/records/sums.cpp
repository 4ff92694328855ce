/*
 * Checks the numbers and yes-or-no answers that the table classes work out from their rows and the
 * player's records. A test writes a few rows with Fill, sets fields on the shared records, then
 * calls the static functions of the tables. Rows, levels and amounts are picked so that a wrongly
 * counted row or a bound that is off by one changes the result. Order matters inside a test where
 * one call prepares what a later one reads.
 */
#include "records/BackendGameData.h"
#include "records/equipment/UserEquipment.h"
#include "records/partner/UserPartner.h"
#include "records/profile/UserData.h"
#include "records/skill/UserSkill.h"
#include "records/sums/Achievement.h"
#include "records/sums/Book.h"
#include "records/sums/BookRankReward.h"
#include "records/sums/BrotherEnchantAbil.h"
#include "records/sums/DoGam.h"
#include "records/sums/HorseStat.h"
#include "records/sums/Item.h"
#include "records/sums/Pagi.h"
#include "records/sums/Partner.h"
#include "records/sums/RankEmperor.h"
#include "records/sums/RankStat.h"
#include "records/sums/Reward.h"
#include "records/sums/SetItem.h"
#include "records/sums/SkillPrayNeed.h"
#include "records/sums/SoleStat.h"
#include "records/sums/SpawnEventMission.h"
#include "records/sums/Stat.h"
#include "records/sums/Training.h"
#include "server/data/ContentLock.h"
#include "server/data/Expression.h"
#include "tables/growth/Rank.h"
#include "tables/partners/PartnerBatchEnchant.h"
#include "tests/tables/Tables.h"

using enum Define::StatType;

namespace {
// Empty tables and a player who owns nothing but his first weapon.
class Sums : public Tables {
protected:
    Sums() {
        CreateGameData();
        UserData->Rank = 0;
    }
};
}

TEST_F(Sums, AStatCountsFromTheLordsLevelOn) {
    // The value is BaseStat + GrowingStat * level, 10 + 2 * 5 = 20. The level passed in lies above
    // MaxLevel 3 and still counts in full; held to 3 it would give 16.
    Fill(Chart::Stat, "StatID,BaseStat,GrowingStat,UnlockLevel,MaxLevel\n1,10,2,30,3");
    UserData->Level = 29;
    EXPECT_EQ(Chart::Stat::GetStatValue(1, 5), 0);
    UserData->Level = 30;
    EXPECT_EQ(Chart::Stat::GetStatValue(1, 5), 20);
}

TEST_F(Sums, ATrainingMustBeOpenBelowItsCapAndPaid) {
    Fill(Chart::Expression, "ExpressionType,C\nTrainingATK,10\nTrainingHP,10\nTrainingHPRecorver,10\nTrainingCP,10");
    // Stat 2 opens once stat 1 is at its MaxLevel of 5, and its own MaxLevel of 0 sets no cap.
    // Stat 3 waits for rank 2. Stat 4 waits for stat 77, which has no row, so it stays shut.
    Fill(Chart::Training,
         "StatID,MaxLevel,Condition,ConditionID\n1,5,None,0\n2,0,Max,1\n3,9,Rank,2\n4,9,Max,77\n9,9,None,0");
    // A first of -1 leaves stat 1 without an entry, and its first level then costs 10. The fifth
    // costs 50. Gold sits one below each price and right on it, so the exact price has to be
    // enough.
    const struct {
        int first, rank;
        float gold;
        string possible;
    } cases[] = {{-1, 0, 9, ""},  {-1, 0, 10, "1"}, {4, 1, 49, ""},
                 {4, 1, 50, "1"}, {5, 1, 999, "2"}, {5, 2, 999, "23"}};
    for (auto& [first, rank, gold, possible] : cases) {
        UserData->TrainingStatList = {};
        if (first >= 0) UserData->TrainingStatList.Add({1, first});
        UserData->Rank = rank;
        UserData->Money = gold;
        string found;
        for (int id = 1; id <= 9; ++id)
            if (Chart::Training::IsStatLevelUpPossible(id)) found += std::to_string(id);
        EXPECT_EQ(found, possible) << first << " " << rank << " " << gold;
        EXPECT_EQ(Chart::Training::IsStatLevelUpPossibleAnything(), !possible.empty());
    }
}

TEST_F(Sums, RankStatsRiseUpToWhatTheNextRankAsks) {
    Fill(Chart::Expression, "ExpressionType,C\nRankNeedCount,2");
    Fill(Chart::Rank, "RankID,UnlockLevel\n0,0\n1,100");
    Fill(Chart::RankStat, "RankStatID\n0\n1");
    Fill(Chart::RankEmperor, "Level,ChowalNeedCount\n0,0\n1,199\n2,200");
    // Rank 1 asks for level 100: stat 0 has it, stat 1 lacks one level, and stat 5 without an
    // entry counts as below it. The emperor level goes by the sum, 100 + 99 = 199, one short of
    // its second row.
    UserData->RankStatList = {{0, 100}, {1, 99}};
    EXPECT_FALSE(Chart::RankStat::IsCheckOkLevelUp(0));
    EXPECT_TRUE(Chart::RankStat::IsCheckOkLevelUp(5));
    EXPECT_EQ(Chart::RankEmperor::GetNowLevel(), 1);
    // Only stat 1 can still rise, and its step to level 100 costs 2 * 100 = 200 crystals, so 199
    // are too few.
    UserData->Crystal = 199;
    EXPECT_FALSE(Chart::RankStat::IsAnyStatLevelUp());
    UserData->Crystal = 200;
    EXPECT_TRUE(Chart::RankStat::IsAnyStatLevelUp());
    EXPECT_FALSE(Chart::RankStat::IsCheckOkNeedItem(-1));
    // No row follows rank 1, so nothing can be raised although the crystals are still there.
    UserData->Rank = 1;
    EXPECT_FALSE(Chart::RankStat::IsAnyStatLevelUp());
}

TEST_F(Sums, SpiritAndBooksGrowWithTheSquareOfTheirLevel) {
    Fill(Chart::Pagi,
         "PagiStatID,StatType,StatValue,PlusLevelStatValue\n1,PagiHpRatio,0.01,0.002\n2,PagiExpRatio,0.5,9");
    Fill(Chart::Book, "StatID,StatType,StatValue,PlusLevelStatValue\n1,ThroneChowal,1,2\n2,ThroneAttack,3,9");
    Fill(Chart::BookRankReward, "RankLevel,RankNeedCount\n1,4\n2,5");
    // Spirit gives 0.01 + 0.002 * 3 * 3 = 0.028. The book gives 1 + 2 * 4 * 4 = 33, and 1 + 2 * 5
    // * 5 = 51 one level on. The second rows have no level, so their 9 must not show.
    UserData->PagiStatList = {{1, 3}};
    UserData->BookStatList = {{1, 4}};
    EXPECT_DOUBLE_EQ(Chart::Pagi::GetStatValueByType(PagiHpRatio), 0.028);
    EXPECT_EQ(Chart::Pagi::GetStatValueByType(PagiExpRatio), 0.5);
    EXPECT_EQ(Chart::Pagi::GetStatValueByType(HpRatio), 0);
    EXPECT_EQ(Chart::Book::GetStatValue(ThroneChowal), 33);
    EXPECT_EQ(Chart::Book::GetStatValueNextByType(ThroneChowal), 51);
    EXPECT_EQ(Chart::Book::GetStatValue(ThroneAttack), 3);
    // The list began with one entry: asking for book values adds the missing one, so don't ask
    // while walking the list.
    EXPECT_EQ(UserData->BookStatList.size(), 2);
    EXPECT_EQ(Chart::BookRankReward::GetNextLevelItem()->RankLevel, 2);
}

TEST_F(Sums, AHorseGivesNothingBeforeThereIsOne) {
    Fill(Chart::HorseStat,
         "StatID,Upgrade,StatType_01,BaseStatValue_01,UpStatValue_01\n1,0,HpRatio,1,2\n7,1,HpRatio,9,100");
    EXPECT_EQ(Chart::HorseStat::GetStatValue(HpRatio), 0);
    UserData->HorseRank = 1;
    UserData->HorseStatList = {{1, 10}};
    // Stat 1 at level 10 gives 1 + 2 * 10 = 21. Row 7, with Upgrade 1 and no entry of its own,
    // gives its UpStatValue_01 of 100 and not its base of 9.
    EXPECT_EQ(Chart::HorseStat::GetStatValue(HpRatio), 21 + 100);
}

TEST_F(Sums, OfferingsGiveTheValueOfTheLevelReached) {
    Fill(Chart::SkillPrayNeed, "Level,NeedTotalPoint,AbilValue\n1,10,3\n2,20,7");
    // A level reached replaces the one before it: 30 points give 7, not 3 + 7. Past the last row
    // the next value is 0.
    for (auto [points, now, next] : {std::tuple{9, 0, 3}, {10, 3, 7}, {30, 7, 0}}) {
        UserSkill->NowPrayPoint = points;
        EXPECT_EQ(Chart::SkillPrayNeed::GetNowAbilValue(), now);
        EXPECT_EQ(Chart::SkillPrayNeed::GetNextAbilValue(), next);
    }
}

TEST_F(Sums, PartnersGiveByLevelAndRankUps) {
    using namespace Chart::Partner;
    Fill(Chart::Partner,
         "PartnerID,Attack,GrowingAttack,BatchHpRatio,BatchGrowingRatio,RangeTime,RankAbil01Type,"
         "RankAbil01Ratio,RankAbil02Type,RankAbil02Ratio,RankAbil03Type,RankAbil03Ratio\n"
         "1001,10,2,20,3,4,AttackRatio,1,HpRatio,2,HpRatio,64\n1002,10,2,20,3,4,None,0,None,0,None,0");
    // Growth starts after level one: 10 + 2 * 4 = 18 and 20 + 3 * 4 = 32. The unowned 1002 still
    // shows its base values, but no range time. 1003 is owned without a table row and has to give
    // 0 everywhere.
    UserPartner->PartnerList = {{.PartnerID = 1001, .PartnerLevel = 5}, {.PartnerID = 1003, .PartnerRankUpNum = 4}};
    for (auto [id, have, hp, time] : {std::tuple{1001, 18, 32, 4}, {1002, 10, 20, 0}, {1003, 0, 0, 0}}) {
        EXPECT_EQ(GetHaveValue(id), have);
        EXPECT_EQ(GetBatchHpValue(id), hp);
        EXPECT_EQ(GetBatchRangeTime(id), time);
    }
    // The first two rank-ups each bring in one ability. The third ability holds 64, so counting it
    // at four rank-ups would show as 66.
    for (auto [rankUps, attack, hp] : {std::tuple{0, 0, 0}, {1, 1, 0}, {2, 1, 2}, {4, 1, 2}}) {
        UserPartner->PartnerList[0].PartnerRankUpNum = rankUps;
        EXPECT_EQ(GetRankUpAttackValue(), attack);
        EXPECT_EQ(GetRankUpHpValue(), hp);
    }
}

TEST_F(Sums, ACollectionCountsAtItsLowestLevelOnceAddedUp) {
    using namespace Chart::DoGam;
    Fill(Chart::DoGam, R"(DoGamID,CountryType,StatType,BaseStatValue,StatValue,PartnerList
1,Wee,HpRatio,10,5,"1001,1002"
2,Wee,StunPer,10,5,"1001,1003"
3,All,HpRatio,100,0,1001)");
    // Row 1 goes by its lowest partner, level 3: 10 + 5 * 2 = 20. Row 3 adds 100, which makes 120.
    // Row 2 lacks partner 1003 and gives nothing.
    UserPartner->PartnerList = {{.PartnerID = 1001, .PartnerLevel = 9}, {.PartnerID = 1002, .PartnerLevel = 3}};
    // GetNowDogamAbil reads totals that GetNowOnDogamAbils works out, so it gives 0 until that has
    // run. The two active rows share a stat and come back as one entry.
    EXPECT_EQ(GetNowDogamAbil(HpRatio), 0);
    EXPECT_EQ(GetNowOnDogamAbils().size(), 1);
    EXPECT_EQ(GetNowDogamAbil(HpRatio), 120);

    auto wee = Define::PartnerRandomCountryType::Wee;
    auto rows = Chart::DoGam->List().data();
    // Braces make a vector of these two pointers, where parentheses would read them as a range of
    // rows. The outer parentheses keep the comma from splitting the macro's arguments.
    EXPECT_EQ(GetItemByCountry(wee, EnumDogamOption::All), (vector{rows, rows + 1}));
    EXPECT_EQ(GetItemByCountry(wee, EnumDogamOption::On), vector{rows});
    EXPECT_EQ(GetItemByCountry(wee, EnumDogamOption::Off), vector{rows + 1});
}

TEST_F(Sums, EveryBondStageReachedCounts) {
    Fill(Chart::Partner, "PartnerID,CountryType\n1001,0\n1002,0\n2001,1");
    Fill(Chart::BrotherEnchantAbil,
         "StatID,PartnerCountryType,NeedLevel,StatType,AbilValue\n1,Wee,1,DoublePer,1\n"
         "2,Wee,5,DoublePer,2\n3,Wee,6,DoublePer,4\n4,Chok,1,DoublePer,8\n5,Chok,1,StunPer,16");
    UserPartner->PartnerList = {{.PartnerID = 1001, .PartnerBrotherLevel = 2},
                                {.PartnerID = 1002, .PartnerBrotherLevel = 3},
                                {.PartnerID = 2001, .PartnerBrotherLevel = 1}};
    // Levels add up per country: Wee has 2 + 3 = 5, which reaches the stages at 1 and 5 but not at
    // 6, so 1 + 2. Chok adds 8. As powers of two, the values show which rows were counted.
    EXPECT_EQ(Chart::BrotherEnchantAbil::GetStatValue(DoublePer), 11);
}

TEST_F(Sums, ASetCountsThePiecesThatAreWorn) {
    Fill(Chart::SetItem,
         "SetID,WeaponID,AmulletID,RingID,BraceletID,SetAbilType01,SetAbilValue01,SetAbilType02,"
         "SetAbilValue02,SetAbilType03,SetAbilValue03\n1,36,236,436,636,HpRatio,1,HpRatio,2,HpRatio,4");
    UserEquipment->EquipmentList = {{36}, {236}, {436}, {636}};
    // A single piece gives nothing; each further one adds the next ability: 1, 1 + 2, 1 + 2 + 4.
    const float bonuses[] = {0, 1, 3, 7};
    for (int worn = 1; worn <= 4; ++worn) {
        UserEquipment->EquipmentList[worn - 1].ItemIsEquip = true;
        EXPECT_EQ(Chart::SetItem::GetSetLevel(1), worn);
        EXPECT_EQ(Chart::SetItem::GetSetStatValue(HpRatio), bonuses[worn - 1]);
    }
    EXPECT_EQ(Chart::SetItem::GetSetLevel(2), 0);
}

TEST_F(Sums, ARuneNeedsThePointsOfAllItsRows) {
    UserEquipment->EquipmentList = {{.ItemID = 36, .ChowalLevel = 3}};
    Fill(Chart::Equipment, "ItemID,ItemGrade\n36,SSSS");
    // The points are asked from the game and written into the rows below, so the limits stay exact
    // whatever a grade is worth.
    int points = UserEquipment->GetTotalSolePoint();
    Fill(Chart::SoleStat, Text("ItemID,NeedLevel\n1,{0}\n2,0\n2,{1}", points, points + 1));
    EXPECT_TRUE(Chart::SoleStat::GetIsOpenSoleRune(1));
    // One unmet row keeps rune 2 shut although its other row needs 0. Rune 3 has no rows, so
    // nothing holds it back.
    EXPECT_FALSE(Chart::SoleStat::GetIsOpenSoleRune(2));
    EXPECT_TRUE(Chart::SoleStat::GetIsOpenSoleRune(3));
}

TEST_F(Sums, PresetsOfferWhatIsOwnedLastRowFirst) {
    Fill(Chart::Item,
         "ItemID,ItemType\n1,Equipment\n2,Equipment\n3,Equipment\n201,Equipment\n1001,Partner\n2001,Partner");
    Fill(Chart::Equipment, "ItemID,EquipmentType\n1,Weapon\n2,Weapon\n3,Weapon\n201,Amullet");
    Fill(Chart::Partner, "PartnerID,CountryType\n1001,0\n2001,1");
    UserEquipment->EquipmentList = {{1}, {3}, {201}};
    UserPartner->PartnerList = {{2001}};
    auto rows = Chart::Item->List().data();
    // The result runs against table order, item 3 before item 1. Item 2 is not owned, and 201 is
    // owned but no weapon.
    EXPECT_EQ(Chart::Item::GetItemEquipment(Define::ItemType::Equipment, Define::EnumEquipmentType::Weapon),
              (vector{rows + 2, rows}));
    EXPECT_EQ(Chart::Item::GetPresetItem(Define::PartnerCountryType::Chok), vector{rows + 5});
    EXPECT_TRUE(Chart::Item::GetPresetItem(Define::PartnerCountryType::Wee).empty());
}

TEST_F(Sums, LocksOpenWithProgressAndTellWhatOpensThem) {
    using enum ContentLockType;
    Fill(Chart::Rank, "RankID,RankName\n2,현령");
    // DG02 has two rows and the first decides: it is shut at stage 99 although the last row asks
    // only for stage 1.
    Fill(Chart::ContentLock,
         "ContentType,LockType,OpenValue,IconName,IsPopup\nDG02,Stage,100,a,True\n"
         "DG03,Stage,100,None,True\nDG04,Stage,100,a,False\nDG05,RankUp,2,a,True\n"
         "DG06,Quest,100,a,True\nDG02,Stage,1,a,True");
    auto& locks = *Chart::ContentLock;
    UserData->ClearStage = 99;
    EXPECT_FALSE(locks.GetIsConditionOK(DG02));
    UserData->ClearStage = 100;
    EXPECT_TRUE(locks.GetIsConditionOK(DG02));
    EXPECT_FALSE(locks.GetIsConditionOK(DG05));
    EXPECT_FALSE(locks.GetIsConditionOK(DG08));
    EXPECT_EQ(locks.GetConditionString(DG05), "해당 콘텐츠는 <#FFE581FF>현령</color> 전직 후 해금됩니다.");
    // For a quest the text names OpenValue - 1, so 100 becomes 99.
    EXPECT_EQ(locks.GetConditionString(DG06),
              "해당 콘텐츠는 <#FFE581FF>가이드 퀘스트 (99)</color> 클리어 후 해금됩니다.");
    EXPECT_EQ(locks.GetConditionString(DG08), "");

    string announced;
    Above::ShowNewContents = {this, [&](auto& rows) {
        announced += "|";
        for (auto row : rows) announced += ToText(row->ContentType);
    }};
    // A lock is announced only at the stage equal to its OpenValue, so 101 is silent. The single
    // bar shows that the handler isn't called without new rows. DG03 has no icon and DG04 no
    // popup, which keeps both out.
    for (int stage : {99, 100, 101}) locks.CheckNowContentUnLock(Chart::ContentLock::LockConditionType::Stage, stage);
    EXPECT_EQ(announced, "|DG02");
}

TEST_F(Sums, APassCountsWhatItsPageNames) {
    using namespace Chart::Reward;
    Clock::Set(DateTime::Of(2027, 1, 10, 3));
    // Less than three full days lie between this time and the clock, yet Attendance gives 3.
    // StartTime counts its first day as 1, so nine days later it gives 10.
    UserData->CreateTime = "2027-01-07 12:00:01";
    UserData->ClearStage = 40;
    UserData->DungeonClearCount[EnumDungeonType::DG07] = 15;
    const std::pair<string, int> cases[] = {{"Attendance", 3}, {"StartTime", 10}, {"Stage", 40},
                                            {"Spawn", 0},      {"DG06", 0},       {"DG07", 15}};
    for (auto& [condition, progress] : cases) {
        Fill(Chart::Reward,
             "MainType,Condition,StartTime,UnLockConditionNum,StartConditionNum,ConditionNum,ItemCount,"
             "PremiumConditionType,1,2\nDG," +
                 condition + R"(,2027-01-01,10,5,10,2,None,"1,1","1,1")");
        EXPECT_EQ(GetProgress(Chart::Reward->List()[0]), progress) << condition;
        // The page opens at UnLockConditionNum, 10. Item 1 needs 5 + 1 * 10 = 15, and the whole
        // page, with ItemCount 2, needs 5 + 2 * 10 = 25. Two cases land right on 10 and 15.
        EXPECT_EQ(IsGetPassOpen(MainType::DG, SubType::Page1), progress >= 10) << condition;
        EXPECT_EQ(IsGetPassItem(MainType::DG, SubType::Page1, 1), progress >= 15) << condition;
        EXPECT_EQ(IsGetAllPassItemBySubType(MainType::DG, SubType::Page1), progress >= 25) << condition;
    }
    EXPECT_FALSE(IsGetPassItem(MainType::DG, SubType::Page2, 0));
}

TEST_F(Sums, GoalsShowHowFarThePlayerHasCome) {
    Fill(Chart::Partner, "PartnerID,Grade\n1016,A\n2016,A\n2021,S");
    Fill(Chart::PartnerBatchEnchant, "StatID,PartnerCountryType\n1,Oh\n2,Oh\n3,Gun");
    // The Chok goal adds 5 + 6 = 11 from the partners of the 2000s. The Oh goal adds 3 + 4 = 7 and
    // leaves out Gun's 50.
    UserPartner->PartnerList = {{1016, 4}, {2016, 5}, {2021, 6}};
    UserPartner->CountryEnchantLevels = {{1, 3}, {2, 4}, {3, 50}};
    // Progress beyond the request is shown as the request, so this reads 20/20.
    UserData->DungeonClearLevel[EnumDungeonType::DG02] = 1e9;
    UserData->DungeonClearLevel[EnumDungeonType::DG03] = 8;
    for (auto [type, text] : {std::pair{"GetPartnerGradeA", "2/20"},
                              {"EnchantChokPartner", "11/20"},
                              {"EnchantOhBatch", "7/20"},
                              {"DG03_STEP", "8/20"},
                              {"DG02_STEP", "20/20"}}) {
        Fill(Chart::Achievement, Text("AchievementContentType,RequestCount\n{0},20", type));
        EXPECT_EQ(Chart::Achievement::GetProgressText(Chart::Achievement->List()[0]), text);
    }

    Fill(Chart::SpawnEventMission,
         "MissionID,MissionContentType,RequestCount\n1,RingSpawn,30\n2,WeaponSpawn,30\n3,None,1");
    UserEquipment->RingSpawnCount = 30;
    for (int id = 1; id <= 4; ++id) EXPECT_EQ(Chart::SpawnEventMission::IsGetMissionReward(id), id == 1);
}
