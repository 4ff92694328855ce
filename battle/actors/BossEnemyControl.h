#pragma once
#include "battle/actors/BossEnemyControl.layout.h"

// He rides whenever his row has a horse, strikes at its speed, and stays on the field until the stage changes.
class BossEnemyControl : public layout::BossEnemyControl {
public:
    BossEnemyControl() { isBoss = true; }
    void CreateModel(int enemyID, bool checkIsHorse) override;
};
