#include "tables/draws/BrotherEnchantRandom.h"
#include "tables/draws/BrotherRandom.h"
#include "tables/draws/CostumeEnchantRandom.h"
#include "tables/draws/DiceRandom.h"
#include "tables/draws/EquipOptionRandom.h"
#include "tables/draws/RandomReward.h"
#include "tests/tables/Tables.h"

using enum Define::StatType;

TEST_F(Tables, AnOptionRangesFromGradeDToItsTablesTopGrade) {
    string_view rows =
        "StatType,Grade,Percent,MinValue,MaxValue\n"
        "HpRatio,D,50,1,2\nStunPer,S,1.5,3,4\nHpRatio,S,2.5,5,6\nHpRatio,SSS,1,7,8\nHpRatio,D,45,9,9";
    Fill(Chart::EquipOptionRandom, rows);
    Fill(Chart::DiceRandom, rows);
    auto& options = *Chart::EquipOptionRandom;
    EXPECT_EQ(options.GetStatTypes(), (vector{HpRatio, StunPer}));
    EXPECT_EQ(options.GetStatMinValue(HpRatio), 1);
    EXPECT_EQ(options.GetStatMinValue(StunPer), 0);
    EXPECT_EQ(options.GetStatMaxValue(HpRatio), 6);
    EXPECT_EQ(Chart::DiceRandom->GetStatMaxValue(HpRatio), 8);
    EXPECT_EQ(options.GetGradePer("S"), 4);
    EXPECT_TRUE(options.IsEmptyStat([](auto type) { return type == MoveSpeed; }));
    EXPECT_FALSE(options.IsEmptyStat([](auto type) { return type == StunPer; }));
}

TEST_F(Tables, ALuckyEnchantIsAtMostCertain) {
    Fill(Chart::CostumeEnchantRandom, "Level,Success\n1,80\n2,30");
    EXPECT_EQ(Chart::CostumeEnchantRandom->GetEnchantItem(1)->GetDoubledSuccess(), 100);
    EXPECT_EQ(Chart::CostumeEnchantRandom->GetEnchantItem(2)->GetDoubledSuccess(), 60);
    EXPECT_EQ(Chart::CostumeEnchantRandom->GetNeedItem(3), std::numeric_limits<float>::max());
}

TEST_F(Tables, RollingABondAnewCostsAThirdOfItsLevels) {
    Fill(Chart::BrotherEnchantRandom, "Level,BaseNeedCount,AddGradeCount\n1,99,1\n2,10,1\n3,10,1\n4,10,1\n5,99,1");
    for (auto [grade, cost] : {std::pair{"D", 10}, {"B", 14}, {"SS", 22}})
        EXPECT_EQ(Chart::BrotherEnchantRandom->GetNeedResetItem(5, grade), cost);
    EXPECT_EQ(Chart::BrotherEnchantRandom->GetNeedResetItem(2, "S"), 0);
}

TEST_F(Tables, ABondOptionMovesToTheSameStatOfAnotherGrade) {
    Fill(Chart::BrotherRandom,
         "RandomID,StatNum,RandomGrade,StatType\n"
         "1,1,D,HpRatio\n2,1,D,StunPer\n3,1,S,MoveSpeed\n4,0,S,HpRatio\n5,1,S,HpRatio");
    for (auto [option, moved] : {std::pair{1, 5}, {2, 0}, {99, 0}})
        EXPECT_EQ(Chart::BrotherRandom->GetChangeStat(option, "S"), moved);
    EXPECT_EQ(Chart::BrotherRandom->GetBaseItemByGrade("S")->RandomID, 4);
}

TEST_F(Tables, TheSeventhSummonLevelRepeats) {
    Fill(Chart::RandomReward,
         "RandomType,RandomLevel,NeedCount\nRing,2,10\nRing,3,20\nRing,4,30\nRing,5,40\n"
         "Ring,6,50\nRing,7,60\nWeapon,2,5000000000");
    auto ring = Chart::RandomReward::RandomType::Ring;
    for (auto [level, count] : {std::pair{1, 0}, {2, 10}, {6, 150}, {7, 210}, {8, 270}, {10, 390}})
        EXPECT_EQ(Chart::RandomReward->GetNeedRewardCount(ring, level), count);
    EXPECT_EQ(Chart::RandomReward->GetNeedRewardItem(ring, 9)->RandomLevel, 7);
    EXPECT_FALSE(Chart::RandomReward->GetItem(ring, 9));
}
