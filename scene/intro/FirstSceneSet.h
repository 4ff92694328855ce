#pragma once
#include "core/defs/Items.h"
#include "scene/intro/FirstSceneSet.layout.h"

// The battle that a new player watches before his first stage: a lord at the height of his power loses his officers
// and his life. It is a play on the battlefield; no record and no stat has a part in it.
class FirstSceneSet : public layout::FirstSceneSet {
public:
    ENUM(FirstSceneState, Wait, Run, StopFrontBoss, CommandParnter, AttackEnemy, DestroyPartner, MoveBoss, AttackBoss,
         AttackSkillBoss, Die);

    static bool IsDue();
    Routine Play();  // until it is time for the first stage

    FirstSceneState State() const { return _firstState; }
    void ChangeState(string_view stateName);  // throws at an unknown one; Die is final
    void PartnerBlink();
    void PartnerOff();
    Routine StartSkillBoss();

private:
    using enum FirstSceneState;

    void Created() override;
    void Update() override;
    void PlayAll(string_view state);
    Routine ChangeStateAfter(float seconds, string stateName);  // unless another state has come meanwhile

    Routine CreateBoss();
    Routine Command();
    void PartnerMoveToTarget();
    Routine StartBossFirstSkill();
    void PowerUp();
    Routine StartSkillPlayer();
    void PlayerOnAttackHandle();
    Routine AttackLoop();
    void CreateCountrySkillType(Define::PartnerCountryType country);
    void HitBoss(float shake, float seconds);
    Routine StartAllDie();

    FirstSceneState _firstState = FirstSceneState::Wait;
    bool _isOver = false;
};
