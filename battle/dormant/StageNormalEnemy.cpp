#include "battle/dormant/StageNormalEnemy.h"

#include "engine/motion/animator.h"

COMPONENT(StageNormalEnemyAnim);
COMPONENT(StageNormalEnemyAttack);
COMPONENT(StageNormalEnemyControl);
COMPONENT(StageNormalEnemyMove);

void StageNormalEnemyAnim::PlayAnimation(string_view name) {
    LogDebug(name);
    if (auto* animator = object.Get<Animator>(); animator && animator->Has(name)) animator->Play(name);
}

void StageNormalEnemyAnim::isRideHorse(bool isRiding) {
    _horse = isRiding;
    UnitTypeChanged();
}
