#include "battle/actors/PlayerControl.h"

#include "battle/models/InteligentFX.h"
#include "battle/skills/PlayerSkillManager.h"
#include "battle/skills/PlayerSkillUseCheck.h"
#include "battle/stage/CameraManager.h"
#include "battle/stage/StageManager.h"
#include "battle/stats/PlayerStat.h"
#include "core/ui/UIManager.h"
#include "records/profile/UserData.h"

COMPONENT(PlayerControl);

constexpr float recoverySeconds = 5;

void PlayerControl::AddEvent() {
    LordControl::AddEvent();
    controlType = ControlType::Player;
    OnDied += {this, &PlayerControl::Fall};
    Above::ChangeWeaponModel += {this, &PlayerControl::ChagnePlayerModel};
    Above::ChangeModelByRankNum += {this, &PlayerControl::ChagnePlayerModel};
    Above::SetInteligentFX += {this, &PlayerControl::SetInteligentFX};
    UserData->HandleHorseRankChange += {this, &PlayerControl::ChagnePlayerModel};
    Attach(*PlayerSkillManager::instance, *playerSkillUseCheck);
}

void PlayerControl::SetInteligentFX() { _inteligentFX->SetParticleFX(IsDead() ? 0 : UserData->BookRank); }

void PlayerControl::StartStage() {
    LordControl::StartStage();
    SetInteligentFX();
}

void PlayerControl::StartHpRecovery() {
    _recovery.Stop();
    _recovery = HpRecovery();
}

Routine PlayerControl::HpRecovery() {
    for (;;) {
        co_await Until([this] { return IsLive(); });
        float share = playerStat->RecoverHp;
        co_await Seconds(recoverySeconds);
        if (stat->Hp() > 0) stat->SetHp(stat->Hp() + stat->MaxHp() * share);
        else LogDebug("만피");
    }
}

void PlayerControl::Step() {
    Control::Step();
    _foeBar.Follow(target);
}

void PlayerControl::SetPowerUp(bool isOn) {
    LordControl::SetPowerUp(isOn);
    StageManager::instance->cameraManager->SetCameraPowerUp(isOn, false);
}

void PlayerControl::Fall() {
    SetInteligentFX();
    UI->OpenGuidePopup(StageManager::instance->StageType);
}
