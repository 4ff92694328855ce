#include "battle/actors/PartnerControl.h"

#include "battle/actors/EnemyManager.h"
#include "battle/models/PartnerModel.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/StageManager.h"
#include "battle/stats/LordStat.h"
#include "battle/stats/PartnerStat.h"
#include "records/partner/UserPartner.h"
#include "records/pvp/UserPVPData.h"
#include "tables/partners/Partner.h"

COMPONENT(PartnerControl);

void PartnerControl::AddEvent() { partnerModel = &AddModel<PartnerModel>(); }

bool PartnerControl::SetPartnerInfo(int partnerID, Control& lord) {
    bool isOwned =
        lord.IsOnLordsSide() ? bool(UserPartner->GetItem(partnerID)) : bool(UserPVPData->GetPartnerItem(partnerID));
    return isOwned && SetUp(partnerID, lord);
}

bool PartnerControl::SetHelperPartnerInfo(int partnerID, Control& lord) {
    if (!SetUp(partnerID, lord)) return false;
    if (!std::exchange(isHelper, true)) SpendHelperTime();
    return true;
}

bool PartnerControl::SetUp(int partnerID, Control& lord) {
    auto row = Chart::Partner->GetItem(partnerID);
    if (!row) return false;
    object.Get<PartnerStat>()->lord = lord.stat->Leader();
    controlType = lord.IsOnLordsSide() ? ControlType::PlayerSoldier : ControlType::PVPPlayerSoldier;
    controlID = partnerID;
    attack->attackType = row->AttackType == "Bow"     ? AttackType::BOW
                         : row->AttackType == "Magic" ? AttackType::MAGIC
                                                      : AttackType::SWORD;
    rayCast->radius = attack->attackRange = row->AttackRange;
    attack->SetAttackWaitTime(row->AttackDelay);
    attack->StartAttackWait();
    move->moveSpeed = row->MoveSpeed;
    move->Face(IsOnLordsSide() ? 1 : -1);
    partnerModel->InitModel(partnerID);
    stat->Init();
    Spawn();
    return true;
}

Routine PartnerControl::SpendHelperTime() {
    for (;;) {
        co_await NextFrame();
        UserPartner->RemoveHelperTime(Time::delta);
    }
}

Control* PartnerControl::FindTarget() { return EnemyManager::instance->FindNearParterMonster(*this); }

// When his foe falls during the swing, the blow goes to another.
void PartnerControl::Step() {
    if (attack->isAttacting && !(target && target->IsLive())) target = FindTarget();
    else Control::Step();
}

void PartnerControl::KeepRank(Control& lord) {
    _leader = &lord;
    _rank = Position().x - lord.Position().x;
}

// His figure keeps near the row of his slot and behind his leader, or all who go for one foe would hide each other.
void PartnerControl::Approach() {
    Vec2 from = Position();
    if (_leader) move->MoveTarget(*target);
    else Control::Approach();
    Vec2 step = Position() - from;
    stance->position.y -= step.y * keptShare;
    if (!_leader) return;
    stance->position.x -= step.x;
    Wait();
}

// His figure follows his leader, wherever he himself has got to.
void PartnerControl::Wait() {
    if (!_leader) return Stand();
    constexpr float firstStep = 0.3f;  // sooner, he would twitch at every move of his leader
    float lag = _leader->Position().x + _rank - Position().x;
    float way = ((lag * _rank < 0 ? 0 : lag) - stance->position.x) * Facing();
    if (way < (model->State() == "run" ? 0.001f : firstStep)) return Stand();
    stance->position.x += Facing() * std::min(way, move->GetMoveSpeed() * Time::delta);
    if (model->State() != "run") PlayAnimation("run");
}

// Blade and spell land at once: what flies to the foe only shows whose blow it was.
void PartnerControl::OnAttackHandle() {
    if (attack->attackType == AttackType::BOW) return Control::OnAttackHandle();
    if (!target || (target->Position() - Position()).Length() > std::sqrt(3.f) * attack->attackRange) return;
    bool isBlade = attack->attackType == AttackType::SWORD;
    Object& trace = StageManager::instance->field->Show(isBlade ? "SwordWave" : "SpellBolt", centerPivot());
    trace.scale.x = Facing();
    Tween::Move(trace, Vec3(target->centerPivot()), 0.1f);
    target->stat->GetAttack(*this);
}

void PartnerControl::OnAttackEndHandle() {
    if (std::exchange(attack->isAttacting, false)) attack->StartAttackWait();
}
