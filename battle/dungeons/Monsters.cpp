#include "battle/dungeons/Dungeon.h"
#include "server/data/ConstValue.h"
#include "server/data/Formulas.h"
#include "tables/dungeons/DG01.h"
#include "tables/dungeons/DG02.h"
#include "tables/dungeons/DG03.h"
#include "tables/stages/Enemy.h"

using namespace Define::Util;
using enum Define::ExpressionType;
using Curve = Define::ExpressionType;
using Spot = MonsterPlan::Spot;

namespace {
struct Band {
    double from;
    Curve attack, hp;
};
constexpr Band caveBands[] = {{0, DG01_ATK, DG01_HP},           {30, DG01_30_ATK, DG01_30_HP},
                              {60, DG01_60_ATK, DG01_60_HP},    {100, DG01_100_ATK, DG01_100_HP},
                              {150, DG01_150_ATK, DG01_150_HP}, {200, DG01_200_ATK, DG01_200_HP},
                              {300, DG01_300_ATK, DG01_300_HP}, {350, DG01_350_ATK, DG01_350_HP},
                              {400, DG01_400_ATK, DG01_400_HP}, {500, DG01_500_ATK, DG01_500_HP}};
constexpr Band ghostBands[] = {{0, DG05_ATK, DG05_HP},
                               {30, DG05_30_ATK, DG05_30_HP},
                               {60, DG05_60_ATK, DG05_60_HP},
                               {100, DG05_100_ATK, DG05_100_HP},
                               {150, DG05_150_ATK, DG05_150_HP}};

Band BandOf(const auto& bands, double level) {
    Band found = bands[0];
    for (const Band& band : bands)
        if (level >= band.from) found = band;
    return found;
}

int AnyBetween(const vector<int>& ids) { return Chart::Enemy->Draw(ids.front(), ids.back())->EnemyID; }
const vector<int>& MonstersOf(StageType type) { return Chart::DG02->GetItem(type)->MonsterList; }

MonsterPlan OfCave(double level) {
    Band band = BandOf(caveBands, level);
    auto value = [x = float(level) + 1, level](Curve curve) {
        return level < 1000 ? double(GetExpressionValue(curve, x)) : GetDG01ExpressionValue(curve, x);
    };
    return {AnyBetween(Chart::DG01->GetItem()->MonsterList), value(band.attack), value(band.hp)};
}

MonsterPlan Ghost(int kills) {
    Band band = BandOf(ghostBands, kills);
    const vector<int>& ids = MonstersOf(StageType::DG05);
    return {.enemyID = ids.at(size_t(Random::Range(0, int(ids.size())))),
            .attack = GetExpressionValue(band.attack, kills + 1.0),
            .hp = GetExpressionValue(band.hp, kills + 1.0),
            .spot = Spot::Anywhere,
            .scale = 1.3f,
            .rides = false};
}

MonsterPlan Boss(StageType type, double attack, double hp) {
    return {.enemyID = MonstersOf(type).front(),
            .attack = attack,
            .hp = hp,
            .spot = Spot::Boss,
            .controlName = "DG02Control"};
}

// Each is stronger than the one before it.
double Grown(Curve curve, Const::Key growth, int spawned) {
    double factor = Chart::ConstValue->GetValue(growth);
    return std::min(GetExpressionValue(curve, 1.f) * std::pow(factor, spawned), std::numeric_limits<double>::max());
}
}

MonsterPlan Dungeon::NextMonster(int spawned) const {
    double level = _nowDGStageLevel;
    float x = float(level) + 1;
    MonsterPlan plan;
    switch (type) {
        case StageType::DG01: return OfCave(level);
        case StageType::DG02: return Boss(type, GetExpressionValue(DG02_ATK, 1.0), GetExpressionValue(DG02_HP, 1.0));
        case StageType::DG03:
            return {AnyBetween(Chart::DG03->GetItem(Truncate<int>(level))->MonsterList),
                    GetDG03ExpressionValue(DG03_ATK, x), GetDG03ExpressionValue(DG03_HP, x)};
        case StageType::DG04:
            plan = Boss(type, GetDG04ExpressionValue(DG04_ATK, x), GetDG04ExpressionValue(DG04_HP, x));
            plan.attackWait = 0.25f;
            return plan;
        case StageType::DG05: return Ghost(_nowDGKillCount);
        case StageType::DG06:
            return {.enemyID = MonstersOf(type).front(),
                    .attack = Grown(DG06_ATK, Const::CONST_DG06_DIFFICULT_ATTACK, spawned),
                    .hp = Grown(DG06_HP, Const::CONST_DG06_DIFFICULT_HP, spawned),
                    .attackWait = 0.05f,
                    .modelID = 4026,
                    .controlName = "DG06Control"};
        case StageType::DG07:
            return {.enemyID = AnyBetween(MonstersOf(type)),
                    .attack = Grown(DG07_ATK, Const::CONST_DG07_DIFFICULT_ATTACK, spawned),
                    .hp = Grown(DG07_HP, Const::CONST_DG07_DIFFICULT_HP, spawned)};
        case StageType::DG08:
            return {.enemyID = MonstersOf(type).front(),
                    .attack = Grown(DG08_ATK, Const::CONST_DG08_DIFFICULT_ATTACK, spawned),
                    .hp = Grown(DG08_HP, Const::CONST_DG08_DIFFICULT_HP, spawned),
                    .walks = false,
                    .modelID = 8,
                    .controlName = "DG08Control"};
        default: return Boss(type, 10, 30);  // the raid: neither number counts in a race
    }
}
