#include "battle/actors/PartnerControl.h"

#include "battle/actors/EnemyManager.h"
#include "battle/models/Model.h"
#include "battle/stats/Stat.h"

COMPONENT(PartnerControl);

void PartnerControl::SetPartnerInfo(const Chart::Partner::Item& row) {
    controlType = ControlType::PlayerSoldier;
    controlID = row.PartnerID;
    attackType = row.AttackType == "Bow"     ? AttackType::BOW
                 : row.AttackType == "Magic" ? AttackType::MAGIC
                                             : AttackType::SWORD;
    attackRange = row.AttackRange;
    attackWait = row.AttackDelay;
    moveSpeed = row.MoveSpeed;
    model->ShowPartner(row.PartnerID);
    LookAt(INFINITY);
    stat->Init();
    Spawn();
    RestartAttackWait();
}

Control* PartnerControl::FindTarget() { return EnemyManager::instance->FindMonster(); }

// Unlike a monster's, his spell lands at once.
void PartnerControl::Strike() {
    if (attackType == AttackType::BOW) Control::Strike();
    else if (target && DistanceToTarget() <= attackRange * std::sqrt(3.f)) target->stat->GetAttack(*this);
}

void PartnerControl::EndAttack() {
    Control::EndAttack();
    RestartAttackWait();
}
