#include "battle/actors/BossEnemyControl.h"

#include "battle/stats/Stat.h"

COMPONENT(BossEnemyControl);

void BossEnemyControl::CreateModel(int enemyID, bool) {
    const auto& row = *Chart::Enemy->GetItem(enemyID);
    Dress(row, true);
    SetEnemyBoss(row);
    stat->AttackSpeed = row.AttackSpeed;
}
