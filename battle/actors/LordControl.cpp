#include "battle/actors/LordControl.h"

#include "battle/actors/EnemyManager.h"
#include "battle/models/Model.h"
#include "battle/stage/StageManager.h"
#include "battle/stats/Stat.h"
#include "core/res/SoundManager.h"
#include "engine/motion/particles.h"

COMPONENT(LordControl);

constexpr Color furious = Color::Hex(0xFFA898), wounded = Color::Hex(0xFF8070);
constexpr Vec2 fromSaddle{0.6f, 0.3f};  // a rider's slash must clear his horse

void LordControl::Wire() {
    attackRange = 0.85f;
    moveSpeed = 3;
    model->On("skill", {this, [this] { std::exchange(_release, nullptr)(); }});
    model->On("DeathEnd", {StageManager::instance, &StageManager::RestartNormalStage});
}

void LordControl::Dress() {
    model->InitModel();
    FitToModel();
}

void LordControl::StartStage() {
    Dress();
    LookAt(IsOnLordsSide() ? INFINITY : -INFINITY);
    stat->Init();
    Spawn();
    OnStartStage();
    stat->SetFullHP();  // his passive skills may have added to it
}

Control* LordControl::FindTarget() { return EnemyManager::instance->FindNearMonster(*this); }

void LordControl::Approach() {
    target = FindTarget();  // another may have come nearer
    Control::Approach();
}

void LordControl::Strike() {
    if (!target) return;
    Particles& slash = _isPoweredUp ? *rangeAttackParticle : *NormalAttackParticle;
    slash.object.scale.x = Facing();
    slash.object.position = model->IsRiding() ? Vec3(Facing() * fromSaddle.x, fromSaddle.y) : Vec3();
    slash.Play();
    SoundManager::instance->PlaySound("SwordSound");
    Control::Strike();
}

bool LordControl::IsCasting() const { return model->State().starts_with("skill"); }

bool LordControl::Cast(float range, bool isGrand, Action<> release) {
    Control* foe = CanCast() ? EnemyManager::instance->FindNearMonster(*this, 0, range) : nullptr;
    if (!foe) return false;
    target = foe;
    LookAt(foe->Position().x);
    _release = std::move(release);
    Play(isGrand ? "skill" : "skillIdle");
    return true;
}

// He is struck all the time, so he does not flinch; in his rage he does not even notice.
void LordControl::Flash() {
    if (_isPoweredUp) return;
    _reddening.Stop();
    _reddening = Redden();
}

Routine LordControl::Redden() {
    model->tint = _tint * wounded;
    co_await Seconds(0.1);
    model->tint = _tint;
}

void LordControl::SetPowerUp(bool isOn) {
    _reddening.Stop();
    _isPoweredUp = isOn;
    model->tint = isOn ? _tint * furious : _tint;
    isOn ? _powerAura->Play() : _powerAura->Stop();
}

void LordControl::Die() {
    bool isRevived = false;
    OnDying(isRevived);
    if (isRevived) return;
    Control::Die();
    StageManager::instance->StopFight();
    OnDied();
}
