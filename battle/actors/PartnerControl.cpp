#include "battle/actors/PartnerControl.h"

#include "battle/actors/EnemyManager.h"
#include "battle/backdrop/Backdrop.h"
#include "battle/models/Model.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/StageManager.h"
#include "battle/stats/LordStat.h"
#include "battle/stats/PartnerStat.h"

COMPONENT(PartnerControl);

// A bar that is nearly always full would only cover the face behind it.
void PartnerControl::Wire() {
    stat->OnHpChange += {this, [this] { headParent->alpha = stat->HpRatio() < 1 ? 1 : 0; }};
}

void PartnerControl::SetPartnerInfo(const Chart::Partner::Item& row, Control& lord) {
    _lord = &lord;
    object.Get<PartnerStat>()->lord = lord.stat->Leader();
    controlType = lord.IsOnLordsSide() ? ControlType::PlayerSoldier : ControlType::PVPPlayerSoldier;
    controlID = row.PartnerID;
    attackType = row.AttackType == "Bow"     ? AttackType::BOW
                 : row.AttackType == "Magic" ? AttackType::MAGIC
                                             : AttackType::SWORD;
    attackRange = row.AttackRange;
    attackWait = row.AttackDelay;
    moveSpeed = row.MoveSpeed;
    model->ShowPartner(row.PartnerID);
    stat->Init();
    Spawn();
    RestartAttackWait();
}

void PartnerControl::LineUp(vector<PartnerControl*> line) {
    std::ranges::sort(line, {},
                      [](const Control* partner) { return std::pair(partner->attackRange, partner->controlID); });
    constexpr float first = 0.8f, widest = 1.15f, room = 5.5f;  // a full line closes up to stay in view
    float between = std::min(widest, room / float(line.size()));
    for (size_t rank = 0; rank < line.size(); ++rank)
        line[rank]->TakePost(first + between * float(rank), rank % 2 ? Backdrop::frontRow : Backdrop::backRow);
}

void PartnerControl::TakePost(float behind, float row) {
    _behind = behind;
    object.position = {PostX(), row};
    LookAt(_lord->Position().x);
}

float PartnerControl::PostX() const {
    return _lord->Position().x + (IsOnLordsSide() ? -1.f : 1.f) * (_lord->HalfWidth() + _behind);
}

bool PartnerControl::CanReach(const Control& foe) const {
    return _lord->GapTo(foe) <= _lord->attackRange + attackRange;
}

Control* PartnerControl::FindTarget() {
    vector<Control*> foes = EnemyManager::instance->FoesOf(*this);
    std::erase_if(foes, [this](const Control* foe) { return !CanReach(*foe); });
    return foes.empty() ? nullptr : foes[size_t(Random::Range(0, int(foes.size())))];
}

void PartnerControl::Step() {
    if (IsBusy()) return;
    if (IsAttackDue()) {
        if (!target || !target->IsLive() || !CanReach(*target)) target = FindTarget();
        if (target) return StartAttack();
    }
    float gap = std::abs(PostX() - Position().x);
    if (gap > (IsRunning() ? 0.01f : 0.4f)) return WalkTo(PostX(), 1 + gap);  // he hurries when he lags
    LookAt(_lord->Position().x);
    Stand();
}

// Blade and spell land at once: what flies to the foe only shows whose blow it was.
void PartnerControl::Strike() {
    if (attackType == AttackType::BOW) return Control::Strike();
    if (!target) return;
    Object& trace =
        StageManager::instance->field->Show(attackType == AttackType::SWORD ? "SwordWave" : "SpellBolt", Center());
    trace.scale.x = Facing();
    Tween::Move(trace, Vec3(target->Center()), 0.1f);
    target->stat->GetAttack(*this);
}

void PartnerControl::EndAttack() {
    Control::EndAttack();
    RestartAttackWait(Random::Range(0.8f, 1.2f));  // in step, their numbers would cover each other
}
