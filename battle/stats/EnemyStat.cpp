/*
 * Takes a boss's speeds and reach from his Enemy row, and raises OnAttacked once the base class
 * has dealt with a blow.
 */
#include "battle/stats/EnemyStat.h"

#include "battle/actors/Control.h"
#include "tables/stages/Enemy.h"

COMPONENT(EnemyStat);
COMPONENT(BossStat);

void BossStat::SetStat(int enemyNum, Found<const Chart::EnemyStat::Item>) {
    auto row = Chart::Enemy->GetItem(enemyNum);
    // Without a row the boss keeps his present values.
    if (!row) return;
    Control& boss = *object.Get<Control>();
    AttackSpeed = row->AttackSpeed;
    boss.move->moveSpeed = row->MoveSpeed;
    boss.rayCast->radius = row->AttackRange;
}

void BossStat::GetAttack(Control& attacker, const Blow& blow) {
    Stat::GetAttack(attacker, blow);
    OnAttacked();
}
