#include "server/data/Formulas.h"

#include "server/data/ConstValue.h"
#include "server/data/Expression.h"
#include "tests/tables/Tables.h"

using namespace Define::Util;
using enum Define::ExpressionType;

TEST_F(Tables, ACurveIsAPowerAndALine) {
    Fill(Chart::Expression,
         "ExpressionType,A,B,C\nLevelExp,2,2,3\nTrainingHP,0,0,1\nTrainingATK02,0,0,2\n"
         "TrainingSpecialAttackRatio,0,0,8");
    EXPECT_EQ(GetExpressionValue(LevelExp, 10.f), 230);
    EXPECT_DOUBLE_EQ(GetExpressionValue(LevelExp, 1e30), 2e60);
    EXPECT_EQ(GetExpressionValue(GetGold, 10.f), -1);
    EXPECT_EQ(GetExpressionValue(TrainingHP, 100'000.f), 100'000);
    EXPECT_EQ(GetExpressionValue(TrainingHP, 100'001.f), 200'002);
    EXPECT_EQ(GetExpressionValue(TrainingHP, 100'001.), 100'001);
    for (auto [id, cost] : {std::pair{0, -1}, {2, 5}, {8, 40}, {9, -1}}) EXPECT_EQ(GetTrainingNeedValue(id, 5), cost);
}

TEST_F(Tables, DungeonsGetAFactorForEachStepBeyondTheirCurves) {
    Fill(Chart::Expression, "ExpressionType,C\nDG01_500_ATK,1\nDG01_500_HP,1\nDG03_HP,1\nDG04_ATK,1");
    Fill(Chart::ConstValue,
         "StringName,Value\nCONST_DG01_DIFFICULT_ATTACK,2\nCONST_DG01_DIFFICULT_HP,3\n"
         "CONST_DG03_DIFFICULT_HP,5\nCONST_DG04_DIFFICULT_ATTACK,7");
    EXPECT_EQ(GetDG01ExpressionValue(DG01_500_ATK, 1000), 1000);
    EXPECT_EQ(GetDG01ExpressionValue(DG01_500_ATK, 1003), 8000);
    EXPECT_EQ(GetDG01ExpressionValue(DG01_500_HP, 1000.5f), 3000);
    EXPECT_EQ(GetDG03ExpressionValue(DG03_HP, 32), 32);
    EXPECT_EQ(GetDG03ExpressionValue(DG03_HP, 34), 34 * 25);
    EXPECT_EQ(GetDG04ExpressionValue(DG04_ATK, 21), 21 * 7);
    EXPECT_EQ(GetDG05ExpressionValue(DG05_HP, 21), -1);
}

TEST_F(Tables, EachStageBeyondTheTwentiethMultipliesByItsBandsFactor) {
    Fill(Chart::Expression, "ExpressionType,C\nBossHP,1\nBossATK,1\nNormalHP,1\nNormalATK,1\nDG01_HP,1");
    string constants = "StringName,Value\nCONST_MAX_STAGE,801\nCONST_STAGE_ATK_DIFF_720,1.25\n";
    for (int band : {40, 60, 90, 120, 150, 180, 210, 240, 270, 300, 330, 360, 390, 420, 450})
        constants += Text(
            "CONST_STAGE_DIFF_{0},1.01{0:03}\nCONST_STAGE_ATK_DIFF_{0},1.02{0:03}\n"
            "CONST_STAGE_NORMAL_DIFF_{0},1.03{0:03}\n",
            band);
    Fill(Chart::ConstValue, constants);

    const struct {
        Define::ExpressionType type;
        int stage;
        float factor;  // from the stage before
    } steps[] = {{BossHP, 21, 1.01040},    {BossHP, 39, 1.01040},   {BossHP, 40, 1.01060},    {BossHP, 79, 1.01090},
                 {BossHP, 80, 1.01120},    {BossHP, 110, 1.01150},  {BossHP, 409, 1.01420},   {BossHP, 410, 1.01450},
                 {BossHP, 740, 1.01450},   {BossATK, 739, 1.02450}, {BossATK, 740, 1.25},     {BossATK, 801, 1.25},
                 {NormalATK, 60, 1.02090}, {NormalHP, 59, 1.03060}, {NormalHP, 200, 1.03120}, {NormalHP, 739, 1.03120},
                 {NormalHP, 740, 1.01450}, {DG01_HP, 21, 1}};
    for (auto [type, stage, factor] : steps)
        EXPECT_EQ(GetStageExpressionValue(type, stage), GetStageExpressionValue(type, stage - 1) * factor)
            << ToText(type) << " " << stage;
    EXPECT_EQ(GetStageExpressionValue(BossHP, 7), 7);
    EXPECT_EQ(GetStageExpressionValue(BossHP, 20), 20);
    EXPECT_EQ(GetStageExpressionValue(BossHP, 801), GetStageExpressionValue(BossHP, 3000));
    EXPECT_LT(GetStageExpressionValue(BossHP, 800), GetStageExpressionValue(BossHP, 802));
}

TEST(Formulas, AStageHasTheCurvesOfItsBand) {
    for (auto [stage, curve] : {std::pair{19, BossHP_01},
                                {20, BossHP_01_02},
                                {59, BossHP_01_03},
                                {60, BossHP_02},
                                {130, BossHP_03},
                                {659, BossHP_11},
                                {660, BossHP_12},
                                {5000, BossHP_12}})
        EXPECT_EQ(GetNowStageBossHp(stage), curve) << stage;
    EXPECT_EQ(GetNowStageAttack(130), NormalATK_03);
}

TEST(Formulas, ScoresPicturesAndCombat) {
    EXPECT_EQ(GetRankLogNum(1e12), 12'000'000);
    EXPECT_EQ(GetRankDoubleNum(GetRankLogNum(1e12)), 1e12);
    EXPECT_EQ(GetRankLogNum(0), 0);
    for (auto [id, index] : {std::pair{1001, 0}, {4001, 3}, {1002, 4}}) EXPECT_EQ(GetPartnerRawImageIndex(id), index);
    EXPECT_EQ(Util::GetCombat(1000, 0, 0, 1, 0, 0), 9);  // the hundredth is that of a float
    EXPECT_EQ(Util::GetCombat(1e300, 1, 1, 1, 1, 1), std::numeric_limits<int64_t>::max());
}
