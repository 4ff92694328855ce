#include "server/data/Formulas.h"

#include "server/data/ConstValue.h"
#include "server/data/Expression.h"

namespace Define::Util {

using enum ExpressionType;

template <class Real> static Real Curve(ExpressionType type, Real x) {
    auto item = Chart::Expression->GetItem(type);
    return item ? Real(item->C) * x + Real(item->A) * std::pow(x, Real(item->B)) : -1;
}

float GetExpressionValue(ExpressionType type, float x) {
    bool isLateTraining = (type == TrainingATK || type == TrainingHP) && x > 100'000;
    return Curve(isLateTraining ? TrainingATK02 : type, x);
}

double GetExpressionValue(ExpressionType type, double x) { return Curve(type, x); }

float GetTrainingNeedValue(int id, float x) {
    return id >= 1 && id <= 8 ? GetExpressionValue(ExpressionType(int(TrainingATK) + id - 1), x) : -1;
}

namespace {
// Up to which stage beyond the 20th each factor serves, and the number in its key.
struct Band {
    int last, number;
};
constexpr Band bands[] = {{19, 40},   {39, 60},   {59, 90},   {89, 120},
                          {119, 150}, {149, 180}, {179, 210}, {209, 240},
                          {239, 270}, {269, 300}, {299, 330}, {329, 360},
                          {359, 390}, {389, 420}, {719, 450}, {std::numeric_limits<int>::max(), 720}};

string FactorKey(ExpressionType type, int number) {
    if (type == BossATK || type == NormalATK) return "CONST_STAGE_ATK_DIFF_" + std::to_string(number);
    if (type == NormalHP && number < 720) return "CONST_STAGE_NORMAL_DIFF_" + std::to_string(std::min(number, 120));
    return "CONST_STAGE_DIFF_" + std::to_string(std::min(number, 450));
}
}

double GetStageExpressionValue(ExpressionType type, int x) {
    constexpr int lastOnCurve = 20, lastBossStage = 3000;  // the last boss is not meant to fall
    if (type == BossHP && x == Truncate<int>(Chart::ConstValue->GetValue("CONST_MAX_STAGE"))) x = lastBossStage;
    double value = Curve(type, float(std::min(x, lastOnCurve)));
    if (type != BossHP && type != BossATK && type != NormalHP && type != NormalATK) return value;

    int step = 0;
    for (const Band* band = bands; lastOnCurve + step < x; ++band) {
        double factor = Chart::ConstValue->GetValue(FactorKey(type, band->number));
        for (; step < std::min(band->last, x - lastOnCurve); ++step) value *= factor;
    }
    return value;
}

// A step that is begun costs a whole factor.
static double Steepened(double value, float steps, string_view factorKey) {
    return steps > 0 ? value * std::pow(double(Chart::ConstValue->GetValue(factorKey)), std::ceil(steps)) : value;
}

double GetDG01ExpressionValue(ExpressionType type, float x) {
    return Steepened(Curve(type, 1000.f), x - 1000,
                     type == DG01_500_HP ? "CONST_DG01_DIFFICULT_HP" : "CONST_DG01_DIFFICULT_ATTACK");
}

double GetDG03ExpressionValue(ExpressionType type, float x) {
    return Steepened(Curve(type, x), x - 32,
                     type == DG03_HP ? "CONST_DG03_DIFFICULT_HP" : "CONST_DG03_DIFFICULT_ATTACK");
}

double GetDG04ExpressionValue(ExpressionType type, float x) {
    return Steepened(Curve(type, x), x - 20,
                     type == DG04_HP ? "CONST_DG04_DIFFICULT_HP" : "CONST_DG04_DIFFICULT_ATTACK");
}

}
