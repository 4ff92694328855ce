#include "scene/hud/banners/InGameUI_Announce.h"

#include "battle/stage/StageManager.h"

COMPONENT(InGameUI_Announce);

void InGameUI_Announce::Created() { StageManager::instance->OnStageSet += {this, &InGameUI_Announce::StartFandeOut}; }

void InGameUI_Announce::StartFadeIn() {
    constexpr float announceUp = 250, announceUpTime = 0.45f;
    Tween::Stop(_announceText->object);
    Tween::To(object, object.position.y, object.position.y + announceUp, announceUpTime);
    Tween::Fade(_announceText->object, 1, 0.5f);
}

void InGameUI_Announce::StartFandeOut() {
    Tween::Stop(object);
    object.position = {0, 100, 0};
    Tween::Stop(_announceText->object);
    _announceText->object.alpha = 0;
}
