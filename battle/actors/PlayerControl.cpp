#include "battle/actors/PlayerControl.h"

#include "battle/models/InteligentFX.h"
#include "battle/skills/PlayerSkillManager.h"
#include "battle/stage/CameraManager.h"
#include "battle/stage/StageManager.h"
#include "battle/stage/StageRules.h"
#include "battle/stats/PlayerStat.h"
#include "core/ui/UIManager.h"
#include "records/profile/UserData.h"

COMPONENT(PlayerControl);

constexpr float recoverySeconds = 5;

void PlayerControl::Wire() {
    LordControl::Wire();
    controlType = ControlType::Player;
    OnDied += {this, &PlayerControl::Fall};
    Above::ChangeWeaponModel += {this, &PlayerControl::Dress};
    Above::ChangeModelByRankNum += {this, &PlayerControl::Dress};
    Above::SetInteligentFX += {this, &PlayerControl::SetInteligentFX};
    UserData->HandleHorseRankChange += {this, &PlayerControl::Dress};
    PlayerSkillManager::instance->Attach(*this);
}

void PlayerControl::SetInteligentFX() { _inteligentFX->SetParticleFX(IsDead() ? 0 : UserData->BookRank); }

void PlayerControl::StartStage() {
    LordControl::StartStage();
    SetInteligentFX();
    _recovery.Stop();
    _recovery = RecoverHp();
}

Routine PlayerControl::RecoverHp() {
    for (;;) {
        co_await Seconds(recoverySeconds);
        if (IsLive()) stat->SetHp(stat->Hp() + stat->MaxHp() * playerStat->RecoverHp);
    }
}

void PlayerControl::Step() {
    Control::Step();
    if (target && target != _shownFoe) ShowFoe();
}

void PlayerControl::ShowFoe() {
    if (_shownFoe) _shownFoe->stat->OnHpChange -= this;
    _shownFoe = target;
    bool isMonster = target->controlType == ControlType::Monster;
    StageManager::instance->OnFoeName(isMonster ? Chart::Enemy->GetItem(target->controlID)->EnemyName : "나의 그림자");
    if (StageManager::instance->Rules().IsDamageRace()) return;
    target->stat->OnHpChange += {this, &PlayerControl::ShowFoeHp};
    ShowFoeHp();
}

void PlayerControl::ShowFoeHp() { StageManager::instance->OnFoeHp(_shownFoe->stat->HpRatio()); }

void PlayerControl::SetPowerUp(bool isOn) {
    LordControl::SetPowerUp(isOn);
    StageManager::instance->cameraManager->SetCameraPowerUp(isOn, false);
}

void PlayerControl::Fall() {
    SetInteligentFX();
    UI->OpenGuidePopup(StageManager::instance->StageType);
}
