#include "core/defs/Display.h"
#include "core/util/StatText.h"
#include "server/data/ConstValue.h"
#include "server/data/Expression.h"
#include "server/data/Item.h"
#include "tables/dungeons/DG01.h"
#include "tables/dungeons/DG02.h"
#include "tables/dungeons/DG03.h"
#include "tables/stages/Enemy.h"
#include "tables/stages/Stage.h"
#include "tests/tables/Tables.h"

// Of "level,act,step" rows. Each has the same drops: 5001 once, 5002 half a time, six empty slots.
static void FillStages(const vector<string>& rows) {
    string csv = "StageLevel,StageAct,StageSubAct", drops = ",5001,0,1,5002,100,0.5";
    for (int slot = 1; slot <= 8; ++slot) csv += Text(",DropItemNum0{0},DropItemPer0{0},DropItemCount0{0}", slot);
    for (int slot = 3; slot <= 8; ++slot) drops += ",0,0,0";
    for (auto& row : rows) csv += "\n" + row + drops;
    Fill(Chart::Stage, csv);
}

static string Shown(const Map<int, float>& reward) {
    string text;
    for (auto [id, amount] : reward) text += Text("{0}{1}:{2}", text.empty() ? "" : " ", id, amount);
    return text;
}

TEST_F(Tables, AStageBeyondTheEndIsTheLastOne) {
    FillStages({"9,1,9", "1,1,1"});
    EXPECT_EQ(Chart::Stage->MaxStageNum(), 9);
    EXPECT_EQ(Chart::Stage->GetItem(109)->StageLevel, 9);
    EXPECT_FALSE(Chart::Stage->GetItem(0));
    EXPECT_EQ(Chart::Stage->GetFullStageName(5), "");
    EXPECT_EQ(Chart::Stage->GetFullStageRankName(109), "");

    auto stage = Chart::Stage->GetItem(1);
    ASSERT_EQ(stage->DropItemList.size(), 1);
    EXPECT_EQ(stage->DropItemList[0].ItemID, 5001);
    EXPECT_EQ(stage->ElementType, Define::DragonType::Fire);
}

TEST_F(Tables, AStagesNameTellsChapterAndDifficulty) {
    FillStages({"0,1,0", "60,6,10", "61,1,1", "360,6,10", "361,1,1", "720,6,10", "2161,7,1"});
    const std::pair<int, string> names[] = {{0, "악령의 묘지 1-0"},
                                            {60, "마왕의 성지 6-10"},
                                            {61, "(악몽) 악령의 묘지 1-1"},
                                            {360, "(절망) 마왕의 성지 6-10"},
                                            {361, "(제2장-일반) 악령의 묘지 1-1"},
                                            {720, "(제2장-절망) 마왕의 성지 6-10"},
                                            {2161, "(제7장-일반) 7-1"}};
    for (auto& [stage, name] : names) EXPECT_EQ(Chart::Stage->GetFullStageRankName(stage), name);
    EXPECT_EQ(Chart::Stage->GetFullStageName(60), "마왕의 성지 6-10");
    EXPECT_EQ(Chart::Stage->GetFullStageName(61),
              "<#" + Define::Util::RGBAtoHex(Define::GradeTypeColorDict[2]) + ">[악몽]</color> 악령의 묘지 1-1");
}

TEST_F(Tables, AnEnemyIsDrawnAmongThoseThatExist) {
    Fill(Chart::Enemy, "EnemyID\n100\n101\n104\n105");
    Map<int, int> drawn;
    for (int i = 0; i < 100; ++i) ++drawn[Chart::Enemy->Draw(101, 104)->EnemyID];
    EXPECT_EQ(drawn[101] + drawn[104], 100);
    EXPECT_GT(std::min(drawn[101], drawn[104]), 25);
    EXPECT_FALSE(Chart::Enemy->Draw(102, 103));
}

TEST_F(Tables, TheKillCountDungeonCapsDiamondsBeforeItCountsClears) {
    EXPECT_EQ(Shown(Chart::DG01->GetClearReward(5, 1)), "");
    Fill(Chart::Expression, "ExpressionType,C\nDG01_GOLD,100");
    Fill(Chart::DG01,
         "DropItemList,DropItemBaseCounts,DropItemPlusCounts\n1,1,1\n"
         R"("5001,5002,5005,5005","7,10,10,1","9,5,5,0")");
    EXPECT_EQ(Shown(Chart::DG01->GetClearReward(0, 1)), "5001:7 5002:10 5005:11");
    EXPECT_EQ(Shown(Chart::DG01->GetClearReward(300, 10)), "5001:300070 5002:10000 5005:15110");
}

TEST_F(Tables, TheMonstersOfARowTellItsDungeonAndItsReward) {
    Fill(Chart::Expression, "ExpressionType,C\nDG02_REWARD,10\nDG05_REWARD,3");
    Fill(Chart::ConstValue, "StringName,Value\nCONST_GUILD_DG_STEP,1.5");
    Fill(Chart::DG02, R"(MonsterIDs,Hp,DropItemList,DropItemBaseCounts,DropItemPlusCounts
"3001,3002",0,5,0,0
2024,1000,"2,22",0,0
4025,0,"4,44","10,99","2,99"
4026,0,"6,66",10,2
4027,1000,0,0,0
"4028,4029,4030",0,7,20,1
4032,0,8,30,1)");
    auto& dungeons = *Chart::DG02;
    EXPECT_EQ(Shown(dungeons.GetClearReward(4000, 2)), "2:80 22:80");
    EXPECT_EQ(Shown(dungeons.GetClearDG04Reward(3, 2)), "4:28 44:28");
    EXPECT_EQ(Shown(dungeons.GetClearDG05Reward(3, 2)), "5:18");
    EXPECT_EQ(Shown(dungeons.GetClearDG06Reward(3, 2)), "6:56");
    EXPECT_EQ(Shown(dungeons.GetClearDG07Reward(3, 2)), "7:58");
    EXPECT_EQ(Shown(dungeons.GetClearDG08Reward(3, 2)), "5013:2 8:78");
    EXPECT_EQ(Shown(dungeons.GetClearGuildDGReward(2250)), "8002:4");
    for (auto [damage, step] : {std::pair{999, 1}, {1000, 2}, {1999, 2}, {2000, 3}})
        EXPECT_EQ(dungeons.GetStep(damage), step);
    EXPECT_EQ(dungeons.GetStepGuildDG(1499), 2);
    EXPECT_EQ(dungeons.GetStepGuildDG(1500), 3);
}

TEST_F(Tables, BadDungeonRowsNeitherHangNorPay) {
    Fill(Chart::DG02, "MonsterIDs,Hp\n4032,0\n2024,1");
    EXPECT_EQ(Chart::DG02->GetStep(std::numeric_limits<double>::infinity()), 1025);

    Fill(Chart::ConstValue, "StringName,Value\nCONST_GUILD_DG_STEP,1");
    Fill(Chart::DG02, "MonsterIDs,Hp\n2024,0\n4027,1000");
    EXPECT_EQ(Chart::DG02->GetStep(5000), 1);
    EXPECT_EQ(Chart::DG02->GetStepGuildDG(5000), 1);
    EXPECT_FALSE(Chart::DG02->GetItem(StageType::DG08));
    EXPECT_EQ(Shown(Chart::DG02->GetClearDG08Reward(1, 1)), "");
    EXPECT_EQ(Shown(Chart::DG02->GetClearDG04Reward(1, 1)), "");
}

TEST_F(Tables, TheCountryDungeonPaysItsLastLevelBeyondTheTable) {
    Fill(Chart::Item, "ItemID,Grade\n1006,C");
    Fill(Chart::DG03, R"(Level,DropItemList,DropItemCount,SoulStoneNums,TotalSoulStoneCount
1,1001,1,6011,1
2,"1006,6011","2,5","6011,6016",50)");
    EXPECT_EQ(Shown(Chart::DG03->GetClearReward(2)), "1006:2 6011:5");
    EXPECT_EQ(Shown(Chart::DG03->GetClearReward(3)), "");
}
