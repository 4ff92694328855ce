#include "battle/actors/PlayerControl.h"

#include "battle/actors/EnemyManager.h"
#include "battle/models/InteligentFX.h"
#include "battle/models/Model.h"
#include "battle/skills/PlayerSkillManager.h"
#include "battle/stage/CameraManager.h"
#include "battle/stage/StageManager.h"
#include "battle/stage/StageRules.h"
#include "battle/stats/PlayerStat.h"
#include "core/res/SoundManager.h"
#include "core/ui/UIManager.h"
#include "engine/motion/particles.h"
#include "records/profile/UserData.h"

COMPONENT(PlayerControl);

constexpr float recoverySeconds = 5;
constexpr Color furious = Color::Hex(0xFFA898);

void PlayerControl::Wire() {
    controlType = ControlType::Player;
    attackRange = 0.85f;
    moveSpeed = 3;
    model->On("skill", {this, [this] { std::exchange(_release, nullptr)(); }});
    model->On("DeathEnd", {StageManager::instance, &StageManager::RestartNormalStage});
    Above::ChangeWeaponModel += {this, &PlayerControl::Dress};
    Above::ChangeModelByRankNum += {this, &PlayerControl::Dress};
    Above::SetInteligentFX += {this, &PlayerControl::SetInteligentFX};
    UserData->HandleHorseRankChange += {this, &PlayerControl::Dress};
    PlayerSkillManager::instance->Attach(*this);
}

void PlayerControl::Dress() {
    model->InitModel();
    headParent->position.y = model->Height();
}

void PlayerControl::SetInteligentFX() { _inteligentFX->SetParticleFX(IsDead() ? 0 : UserData->BookRank); }

void PlayerControl::StartStage() {
    Dress();
    LookAt(INFINITY);
    stat->Init();
    Spawn();
    SetInteligentFX();
    OnStartStage();
    stat->SetFullHP();  // his passive skills may have added to it
    _recovery.Stop();
    _recovery = RecoverHp();
}

Routine PlayerControl::RecoverHp() {
    for (;;) {
        co_await Seconds(recoverySeconds);
        if (IsLive()) stat->SetHp(stat->Hp() + stat->MaxHp() * playerStat->RecoverHp);
    }
}

Control* PlayerControl::FindTarget() { return EnemyManager::instance->FindNearMonster(*this); }

void PlayerControl::Step() {
    Control::Step();
    if (target && target != _shownFoe) ShowFoe();
}

void PlayerControl::Approach() {
    target = FindTarget();  // another may have come nearer
    Control::Approach();
}

void PlayerControl::ShowFoe() {
    if (_shownFoe) _shownFoe->stat->OnHpChange -= this;
    _shownFoe = target;
    if (target->controlType != ControlType::Monster) return;
    StageManager::instance->OnFoeName(Chart::Enemy->GetItem(target->controlID)->EnemyName);
    if (StageManager::instance->Rules().IsDamageRace()) return;
    target->stat->OnHpChange += {this, &PlayerControl::ShowFoeHp};
    ShowFoeHp();
}

void PlayerControl::ShowFoeHp() { StageManager::instance->OnFoeHp(_shownFoe->stat->HpRatio()); }

void PlayerControl::Strike() {
    if (!target) return;
    Particles& slash = _isPoweredUp ? *rangeAttackParticle : *NormalAttackParticle;
    slash.object.scale.x = Facing();
    slash.Play();
    SoundManager::instance->PlaySound("SwordSound");
    Control::Strike();
}

bool PlayerControl::IsCasting() const { return model->State().starts_with("skill"); }

bool PlayerControl::Cast(float range, bool isGrand, Action<> release) {
    Control* foe = CanCast() ? EnemyManager::instance->FindNearMonster(*this, 0, range) : nullptr;
    if (!foe) return false;
    target = foe;
    LookAt(foe->Position().x);
    _release = std::move(release);
    Play(isGrand ? "skill" : "skillIdle");
    return true;
}

void PlayerControl::SetPowerUp(bool isOn) {
    _isPoweredUp = isOn;
    model->tint = isOn ? furious : White;
    isOn ? _powerAura->Play() : _powerAura->Stop();
    StageManager::instance->cameraManager->SetCameraPowerUp(isOn, false);
}

void PlayerControl::Die() {
    bool isRevived = false;
    OnDying(isRevived);
    if (isRevived) return;
    Control::Die();
    SetInteligentFX();
    StageManager::instance->StopFight();
    OnDied();
    UI->OpenGuidePopup(StageManager::instance->StageType);
}
