#include "battle/actors/BossEnemyControl.h"

#include "battle/stage/StageManager.h"
#include "battle/stats/EnemyStat.h"

COMPONENT(BossEnemyControl);

void BossEnemyControl::CreateModel(int enemyID, bool) {
    const auto& row = *Chart::Enemy->GetItem(enemyID);
    Dress(row, true);
    SetEnemyBoss(row);
    int stageLevel = int(StageManager::instance->GetNowStageData()->StageLevel);
    bossStat->SetStat(enemyID, Chart::EnemyStat->FindItem(stageLevel));
}
