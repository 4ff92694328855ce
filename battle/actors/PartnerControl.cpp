#include "battle/actors/PartnerControl.h"

#include "battle/actors/EnemyManager.h"
#include "battle/backdrop/Backdrop.h"
#include "battle/models/Model.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/StageManager.h"
#include "battle/stats/LordStat.h"
#include "battle/stats/PartnerStat.h"

COMPONENT(PartnerControl);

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
    for (int rank = 0; PartnerControl * partner : line) partner->TakePost(rank++);
}

void PartnerControl::TakePost(int rank) {
    constexpr float first = 1.1f, between = 0.8f;
    _behind = first + between * float(rank);
    object.position = {PostX(), rank % 2 ? Backdrop::backRow : Backdrop::frontRow};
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

// Blade and spell land at once; a blade shows its way by a wave.
void PartnerControl::Strike() {
    if (attackType == AttackType::BOW) return Control::Strike();
    if (!target) return;
    if (attackType == AttackType::SWORD) {
        Object& wave = StageManager::instance->field->Show("SwordWave", Center());
        wave.scale.x = Facing();
        Tween::Move(wave, Vec3(target->Center()), 0.2f);
    }
    target->stat->GetAttack(*this);
}

void PartnerControl::EndAttack() {
    Control::EndAttack();
    RestartAttackWait(Random::Range(0.8f, 1.2f));  // in step, their numbers would cover each other
}
