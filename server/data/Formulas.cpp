/*
 * Turns a level or a stage into a value: Curve() reads one row of Expression, and beyond a limit
 * the stages and three of the dungeons multiply its result by factors from ConstValue. Stages walk
 * through bands that choose the factor, while a dungeon raises a single factor to a power. A
 * missing curve makes Curve() answer -1, but a missing factor throws.
 */
#include "server/data/Formulas.h"

#include "server/data/ConstValue.h"
#include "server/data/Expression.h"

namespace Define::Util {

using enum ExpressionType;

// With A 2, B 2, C 3 and x 4 this is 3 * 4 + 2 * 16 = 44, reckoned in the type of x.
template <class Real> static Real Curve(ExpressionType type, Real x) {
    auto item = Chart::Expression->GetItem(type);
    return item ? Real(item->C) * x + Real(item->A) * std::pow(x, Real(item->B)) : -1;
}

float GetExpressionValue(ExpressionType type, float x) {
    // Exactly 100,000 still uses the training's own curve.
    bool isLateTraining = (type == TrainingATK || type == TrainingHP) && x > 100'000;
    return Curve(isLateTraining ? TrainingATK02 : type, x);
}

double GetExpressionValue(ExpressionType type, double x) { return Curve(type, x); }

float GetTrainingNeedValue(int id, float x) {
    // Counts on eight training types that follow each other in the enum from TrainingATK: id 3 is
    // TrainingATK + 2.
    return id >= 1 && id <= 8 ? GetExpressionValue(ExpressionType(int(TrainingATK) + id - 1), x) : -1;
}

namespace {
// Up to which stage beyond the 20th each factor serves.
struct Band {
    // Counted from stage 20: 19 serves stages 21 to 39, and 39 in the next band serves 40 to 59.
    int last;
    // A band that names no normalHp takes the factor of 120.
    Const::Key bossHp, attack, normalHp = Const::CONST_STAGE_NORMAL_DIFF_120;

    Const::Key FactorOf(ExpressionType type) const {
        return type == BossHP ? bossHp : type == NormalHP ? normalHp : attack;
    }
};
// Must stay in rising order. The last band has no real end, so that the walk over them cannot run
// past the array.
constexpr Band bands[] = {
    {19, Const::CONST_STAGE_DIFF_40, Const::CONST_STAGE_DIFF_ATK_40, Const::CONST_STAGE_NORMAL_DIFF_40},
    {39, Const::CONST_STAGE_DIFF_60, Const::CONST_STAGE_DIFF_ATK_60, Const::CONST_STAGE_NORMAL_DIFF_60},
    {59, Const::CONST_STAGE_DIFF_90, Const::CONST_STAGE_DIFF_ATK_90, Const::CONST_STAGE_NORMAL_DIFF_90},
    {89, Const::CONST_STAGE_DIFF_120, Const::CONST_STAGE_DIFF_ATK_120},
    {119, Const::CONST_STAGE_DIFF_150, Const::CONST_STAGE_DIFF_ATK_150},
    {149, Const::CONST_STAGE_DIFF_180, Const::CONST_STAGE_DIFF_ATK_180},
    {179, Const::CONST_STAGE_DIFF_210, Const::CONST_STAGE_DIFF_ATK_210},
    {209, Const::CONST_STAGE_DIFF_240, Const::CONST_STAGE_DIFF_ATK_240},
    {239, Const::CONST_STAGE_DIFF_270, Const::CONST_STAGE_DIFF_ATK_270},
    {269, Const::CONST_STAGE_DIFF_300, Const::CONST_STAGE_DIFF_ATK_300},
    {299, Const::CONST_STAGE_DIFF_330, Const::CONST_STAGE_DIFF_ATK_330},
    {329, Const::CONST_STAGE_DIFF_360, Const::CONST_STAGE_DIFF_ATK_360},
    {359, Const::CONST_STAGE_DIFF_390, Const::CONST_STAGE_DIFF_ATK_390},
    {389, Const::CONST_STAGE_DIFF_420, Const::CONST_STAGE_DIFF_ATK_420},
    {719, Const::CONST_STAGE_DIFF_450, Const::CONST_STAGE_DIFF_ATK_450},
    {std::numeric_limits<int>::max(), Const::CONST_STAGE_DIFF_450, Const::CONST_STAGE_DIFF_ATK_720,
     Const::CONST_STAGE_DIFF_450},
};
}

double GetStageExpressionValue(ExpressionType type, int x) {
    constexpr int lastOnCurve = 20, lastBossStage = 3000;  // the last boss is not meant to fall
    // Only the boss's health is reckoned as at stage 3000; its attack keeps the real stage.
    if (type == BossHP && x == Truncate<int>(Chart::ConstValue->GetValue(Const::CONST_MAX_STAGE))) x = lastBossStage;
    double value = Curve(type, float(std::min(x, lastOnCurve)));
    // Other types get no factors, so their value stays at that of stage 20 from there on.
    if (type != BossHP && type != BossATK && type != NormalHP && type != NormalATK) return value;

    // Runs on across the bands: stage 45 takes 25 factors, 19 from the first band and 6 from the
    // second.
    int step = 0;
    for (const Band* band = bands; lastOnCurve + step < x; ++band) {
        double factor = Chart::ConstValue->GetValue(band->FactorOf(type));
        for (; step < std::min(band->last, x - lastOnCurve); ++step) value *= factor;
    }
    return value;
}

// The four curves of a band follow each other: three bands of 20 stages, then bands of 60.
static ExpressionType OfBand(ExpressionType first, int stage) {
    // Stage 59 is in band 2, 60 to 119 in band 3, 120 in band 4. From 660 on it stays 13, and a
    // negative stage counts as 0.
    int band = stage < 60 ? std::max(stage, 0) / 20 : std::min(stage / 60 + 2, 13);
    return ExpressionType(int(first) + 4 * band);
}
ExpressionType GetNowStageBossHp(int stage) { return OfBand(BossHP_01, stage); }
ExpressionType GetNowStageBossAttack(int stage) { return OfBand(BossATK_01, stage); }
ExpressionType GetNowStageHp(int stage) { return OfBand(NormalHP_01, stage); }
ExpressionType GetNowStageAttack(int stage) { return OfBand(NormalATK_01, stage); }

// A step that is begun costs a whole factor.
static double Steepened(double value, float steps, Const::Key factorKey) {
    // For DG01 at 1002.5 the 2.5 steps count as 3, so the factor is applied three times. At the
    // limit or below, the value stays as it is.
    return steps > 0 ? value * std::pow(double(Chart::ConstValue->GetValue(factorKey)), std::ceil(steps)) : value;
}

double GetDG01ExpressionValue(ExpressionType type, float x) {
    // The curve is read at 1000 whatever x is, so below 1000 the result does not change. In DG03
    // and DG04 the curve itself goes on growing with x, besides the factor.
    return Steepened(Curve(type, 1000.f), x - 1000,
                     type == DG01_500_HP ? Const::CONST_DG01_DIFFICULT_HP : Const::CONST_DG01_DIFFICULT_ATTACK);
}

double GetDG03ExpressionValue(ExpressionType type, float x) {
    return Steepened(Curve(type, x), x - 32,
                     type == DG03_HP ? Const::CONST_DG03_DIFFICULT_HP : Const::CONST_DG03_DIFFICULT_ATTACK);
}

double GetDG04ExpressionValue(ExpressionType type, float x) {
    return Steepened(Curve(type, x), x - 20,
                     type == DG04_HP ? Const::CONST_DG04_DIFFICULT_HP : Const::CONST_DG04_DIFFICULT_ATTACK);
}

double GetDG05ExpressionValue(ExpressionType type, float x) { return Curve(type, x); }

}

int64_t Util::GetCombat(double attack, double defence, double hp, float attackSpeed, double criticalRate,
                        double criticalAttack) {
    // The 0.01 beside criticalRate keeps the attack part from vanishing at a rate of 0.
    // criticalAttack is in percent: 50 multiplies by about 1.5.
    return Truncate<int64_t>(attackSpeed * attack * (criticalRate + 0.01f) * (1 + criticalAttack * 0.01f) +
                             hp * 0.0001f * defence);
}
