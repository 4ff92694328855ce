// What the lord's stats and one hit cost, for a player who owns all that there is.
#include <benchmark/benchmark.h>

#include "battle/actors/EnemyControl.h"
#include "battle/actors/EnemyManager.h"
#include "battle/actors/MonsterPlan.h"
#include "battle/actors/PartnerManager.h"
#include "battle/actors/PlayerControl.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/StageManager.h"
#include "battle/stats/Buff.h"
#include "battle/stats/CombatManager.h"
#include "battle/stats/Stat.h"
#include "bench/FullAccount.h"

namespace {

Control& Lord() { return *StageManager::instance->PlayerControl; }

void OnField(benchmark::State& state, void (*operation)(Control& monster)) {
    LoadLayouts(Files::GameLayouts());
    StartPlayer(0);
    Make<Battlefield>();
    StageManager::instance->PlayerControl->StartStage();
    PartnerManager::instance->StartSpawnAllPartner();
    Control& monster = EnemyManager::instance->SpawnMonster({.enemyID = Chart::Enemy->List()[0].EnemyID, .hp = 1e300});
    for (auto _ : state) operation(monster);
    Game::Close();
}

void AfterGrowth(Control&) { Lord().stat->UpdateStat(); }
void AfterBuff(Control&) { Lord().buff->AddBuff("60007_AttackRatio", 0.1f, 5); }
void CombatPower(Control&) { CombatManager::instance->RefreshCombat(false); }
void ShownHit(Control& monster) {
    monster.stat->GetAttack(Lord());
    StageManager::instance->field->RemoveProjectilesAndSkills();
}

}

BENCHMARK_CAPTURE(OnField, , AfterGrowth)->Name("Stats/after growth")->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(OnField, , AfterBuff)->Name("Stats/after a buff")->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(OnField, , CombatPower)->Name("Stats/combat power")->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(OnField, , ShownHit)->Name("Stats/hit")->Unit(benchmark::kMicrosecond);
