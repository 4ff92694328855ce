#pragma once
#include "core/defs/Constants.h"
#include "core/defs/Stats.h"

// The numbers that grow with a level or a stage, from the tables Expression and ConstValue.
namespace Define::Util {

// -1 when the curve has no row. Beyond 100,000 the float form prices attack and health training by TrainingATK02.
float GetExpressionValue(ExpressionType type, float x);
double GetExpressionValue(ExpressionType type, double x);
float GetTrainingNeedValue(int id, float x);  // -1 when there is no such training

// Of BossHP, BossATK, NormalHP and NormalATK: the curve up to stage 20, then a factor for each further stage.
double GetStageExpressionValue(ExpressionType type, int x);

// The dungeons' curves, with a factor for each step beyond 1000, 32 and 20. DG05 has none.
double GetDG01ExpressionValue(ExpressionType type, float x);
double GetDG03ExpressionValue(ExpressionType type, float x);
double GetDG04ExpressionValue(ExpressionType type, float x);

inline float GetPlusValueAtLevel(int level, float baseValue, float plusValue) {
    return baseValue + float(level - 1) * plusValue;
}

// Damage as the leaderboards keep it, so that it fits a float.
inline float GetRankLogNum(double score, double rankNum = Constants::RankLogValue) {
    return score > 0 ? float(std::log10(score) * rankNum) : 0;
}

// Nothing in the game calls these yet.

// The curve of a stage's band.
ExpressionType GetNowStageBossHp(int stage);
ExpressionType GetNowStageBossAttack(int stage);
ExpressionType GetNowStageHp(int stage);
ExpressionType GetNowStageAttack(int stage);

double GetDG05ExpressionValue(ExpressionType type, float x);
inline float GetValueAtLevel(int64_t level, float baseValue, float levelMultiplier) {
    return baseValue * std::pow(levelMultiplier, float(level - 1));
}

// What GetRankLogNum was given.
inline double GetRankDoubleNum(float score, double rankNum = Constants::RankLogValue) {
    return std::pow(10.0, score / rankNum);
}

// The pictures of one number stand together, the four countries in order.
inline int GetPartnerRawImageIndex(int partnerNum) { return partnerNum / 1000 + partnerNum % 100 * 4 - 5; }

}

namespace Util {

// Nothing in the game calls these yet.
int64_t GetCombat(double attack, double defence, double hp, float attackSpeed, double criticalRate,
                  double criticalAttack);

}
