#include "server/data/ConstValue.h"
#include "server/data/Expression.h"
#include "tables/growth/BookRank.h"
#include "tables/growth/HorseStat.h"
#include "tables/growth/RankEmperor.h"
#include "tables/growth/RankStat.h"
#include "tables/growth/Training.h"
#include "tables/skills/PagiSkill.h"
#include "tables/skills/PlayerSkill.h"
#include "tables/skills/SkillPrayNeed.h"
#include "tests/tables/Tables.h"

using enum Define::StatType;

TEST_F(Tables, ATrainingsOwnCostIsGeometric) {
    Fill(Chart::Training, "StatID,Gold,GrowingGold\n1,100,1.5");
    for (auto [level, cost] : {std::pair{-1, 100.f}, {0, 100}, {1, 150}, {3, 337.5}})
        EXPECT_EQ(Chart::Training->GetNeedLevelUpCount(1, level), cost);
    EXPECT_EQ(Chart::Training->GetNeedLevelUpCount(2, 1), -1);
}

TEST_F(Tables, RankStatsCostMoreFromTheSixthRankOn) {
    Fill(Chart::Expression, "ExpressionType,A\nRankNeedCount,7");
    const struct {
        int change, rank, level, added;
    } cases[] = {{1, 5, 900, 0},       {1, 6, 300, -20000},  {1, 6, 900, 40000},    {1, 7, 850, 35000},
                 {1, 7, 900, 2 * 400}, {1, 7, 901, 3 * 401}, {1, 7, 1300, 5 * 800}, {1, 7, 1400, 5 * 900},
                 {0, 5, 900, 0},       {0, 6, 900, 2 * 400}};
    for (auto [change, rank, level, added] : cases) {
        Fill(Chart::ConstValue, Text("StringName,Value\nCONST_RANK_NEED_CHANGE,{0}\nCONST_RANK_NEED_850,2\n"
                                     "CONST_RANK_NEED_900,3\nCONST_RANK_NEED_1250,5\nCONST_RANK_NEED_1300,9",
                                     change));
        EXPECT_EQ(Chart::RankStat->NeedCountAt(level, rank), 7 + added) << change << " " << rank << " " << level;
    }
}

TEST_F(Tables, TheLastRowThatASumReachesIsItsLevel) {
    auto& emperor = *Chart::RankEmperor;
    EXPECT_FALSE(emperor.GetNextLevelItem(0));
    Fill(Chart::RankEmperor, "Level,ChowalNeedCount\n1,10\n2,100\n3,50");
    EXPECT_FALSE(emperor.GetNowLevelItem(9));
    EXPECT_EQ(emperor.GetNextLevelItem(9)->Level, 1);
    EXPECT_EQ(emperor.GetNowLevel(10), 1);
    EXPECT_EQ(emperor.GetNowLevel(120), 3);
    EXPECT_EQ(emperor.GetNextLevelItem(120)->Level, 3);
}

TEST_F(Tables, OnlyTheCurrentBookRankCounts) {
    Fill(Chart::BookRank,
         "RankID,UnlockLevel,AbilType01,AbilValue01,AbilType03,AbilValue03\n"
         "0,0,None,0,None,0\n1,10,ThroneAttack,8,StunPer,16\n2,20,ThroneAttack,1,ThroneAttack,2");
    EXPECT_EQ(Chart::BookRank->StatValueAt(ThroneAttack, 2), 3);
    EXPECT_EQ(Chart::BookRank->StatValueAt(StunPer, 2), 0);
    for (auto [sum, rank] : {std::pair{9, 0}, {10, 1}, {25, 2}})
        EXPECT_EQ(Chart::BookRank->GetNowLevelIdBySum(sum), rank);
}

TEST_F(Tables, HorseRanksOpenTheBandsOfAStat) {
    Fill(Chart::HorseStat,
         "StatID,Upgrade,StatType_01,StatType_02,StatType_03,BaseStatValue_01,BaseStatValue_02,"
         "BaseStatValue_03,UpStatValue_01,UpStatValue_02,UpStatValue_03\n"
         "1,0,HpRatio,BossDamage,MoveSpeed,1,2,3,10,20,30\n7,1,HpAmpli,None,None,1,0,0,10,20,30");
    const struct {
        int id;
        Define::StatType type;
        int level, rank, value;
    } cases[] = {{1, HpRatio, 150, 0, 0},       {1, HpRatio, 150, 1, 1501},  {1, BossDamage, 150, 1, 0},
                 {1, BossDamage, 150, 2, 1002}, {1, MoveSpeed, 210, 2, 0},   {1, MoveSpeed, 210, 3, 303},
                 {7, HpAmpli, 99, 0, 9811},     {7, HpAmpli, 100, 0, 10020}, {7, HpAmpli, 200, 0, 40030},
                 {7, None, 200, 6, 0}};
    for (auto [id, type, level, rank, value] : cases)
        EXPECT_EQ(Chart::HorseStat->GetItem(id)->GetStatValue(type, level, rank), value) << level << " " << rank;
}

TEST_F(Tables, ASkillsBuffsArePairedAsFarAsBothListsGo) {
    string columns = "SkillID,DamageRatio,DamageLevelUp,BaseNeedCount,BuffType,BuffValue,DebuffType,DebuffValue\n";
    Fill(Chart::PlayerSkill, columns + R"(1,2,0.5,5,"HpRatio,StunPer,","1,3",Stun,"1,None")");
    auto skill = Chart::PlayerSkill->GetItem(1);
    EXPECT_EQ(skill->ItemSprite.name, "1");
    EXPECT_EQ(skill->GetValue(0), 2);
    EXPECT_EQ(skill->GetValue(3), 3);
    EXPECT_EQ(skill->GetNeedCount(3), 9);
    auto buffs = skill->GetBuffs(3);
    ASSERT_EQ(buffs.size(), 2);
    EXPECT_EQ(buffs[1].type, "StunPer");
    EXPECT_EQ(buffs[1].value, 4);
    EXPECT_TRUE(skill->GetDebuffs(3).empty());

    EXPECT_EQ(ErrorOf([&] { Fill(Chart::PlayerSkill, columns + R"(1,2,0,5,None,"1,,3",None,None)"); }),
              "PlayerSkill, row 1: BuffValue: '' is no number");
}

TEST_F(Tables, OfferingPointsPayForOneLevelAfterTheOther) {
    Fill(Chart::SkillPrayNeed, "Level,NeedTotalPoint\n1,10\n2,20\n3,30");
    auto& ladder = *Chart::SkillPrayNeed;
    const struct {
        int points, level, inside, next;
    } cases[] = {{0, 0, 0, 1}, {9, 0, 9, 1}, {30, 2, 0, 3}, {59, 2, 29, 3}, {60, 3, 0, 0}, {99, 3, 0, 0}};
    for (auto [points, level, inside, next] : cases) {
        EXPECT_EQ(ladder.GetPrayLevelByPoint(points), level) << points;
        EXPECT_EQ(ladder.GetPrayNowPoint(points), inside) << points;
        auto item = ladder.GetItemByPoint(points);
        EXPECT_EQ(item ? item->Level : 0, next) << points;
    }
    EXPECT_EQ(ladder.GetNextItem(3)->Level, 3);
}

TEST_F(Tables, ASpiritSkillsTextShowsItsValues) {
    Fill(Chart::PagiSkill,
         "SkillID,PagiSkillType,AbilValue,PerValue,SkillDetail\n"
         "1,PlusMonster,3,0,+_VALUE_\n2,Dodge,0.05,12,_PER_ _VALUE_\n3,StageTime,0.1,0,_TIME_초");
    EXPECT_EQ(Chart::PagiSkill->GetSkillDetailText(1), "+<#00FF00>3</color>");
    EXPECT_EQ(Chart::PagiSkill->GetSkillDetailText(2), "<#FFff00>12.0</color> <#00FF00>5</color>");
    EXPECT_EQ(Chart::PagiSkill->GetSkillDetailText(3), "<#00FF00>0.1</color>초");
    EXPECT_EQ(Chart::PagiSkill->GetSkillDetailText(4), "");
}
