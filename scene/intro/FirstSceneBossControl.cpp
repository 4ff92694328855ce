#include "scene/intro/FirstSceneBossControl.h"

#include "battle/models/EnemyModel.h"
#include "battle/skills/PlayerSkillElement.h"
#include "engine/motion/animator.h"
#include "scene/intro/StartBossSkillEvent.h"

COMPONENT(FirstSceneBossControl);

void FirstSceneBossControl::Created() { _enemyModel->On("attack", {this, &FirstSceneBossControl::OnAttackHandle}); }

void FirstSceneBossControl::SetState(NowState state) {
    _state = state;
    StartAttack();
}

void FirstSceneBossControl::StartAttack() { _enemyModel->Play("attack"); }

void FirstSceneBossControl::OnAttackHandle() {
    bool isFirst = _state == NowState::FirstAttack;
    Vec2 place = Vec2(_target->WorldPosition()) + Vec2{isFirst ? 0.5f : 0, 0};
    if (auto* skill = PlayerSkillElement::Spawn(isFirst ? "BossFirstSkill" : "BossSkill", place))
        skillEvent->Hear(*skill->object.Get<Animator>());
}
