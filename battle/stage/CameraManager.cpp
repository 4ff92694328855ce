#include "battle/stage/CameraManager.h"

#include "battle/backdrop/Backdrop.h"
#include "battle/stats/DamageManager.h"
#include "core/Above.h"
#include "core/PlayerOptionManager.h"
#include "core/util/CameraShake.h"

COMPONENT(CameraManager);

constexpr int effectsLayer = 8;
constexpr float plainSize = 4.5f;

void CameraManager::Created() {
    Above::SetCameraPositionByMode += {this, &CameraManager::SetCameraPositionByMode};
    PlayerOptionManager::instance->OnMinimumChange += {this, &CameraManager::SetMinimumCamera};
    SetMinimumCamera();
}

void CameraManager::Follow(Object& followed) {
    followObj = &followed;
    foeObj = nullptr;
    _lead = 0;
}

void CameraManager::AfterUpdate() {
    constexpr float foesPlace = 3, glide = 5;  // from the middle of the view; a share of the way each second
    if (followObj) {
        float x = followObj->position.x;
        if (foeObj) {
            float wanted = std::max(foeObj->position.x - x - foesPlace, 0.f);
            _lead = std::lerp(_lead, wanted, std::min(glide * Time::delta, 1.f));
        }
        object.position.x = x + _lead;
    }
    object.position.y = Backdrop::frontRow * (1 - mainCamera->size / plainSize);  // a zoom leaves the feet in view
}

void CameraManager::ShakeCamera(float amount, float time) {
    cameraShake->ShakeAmount = amount;
    cameraShake->VibrateForTime(time);
}

void CameraManager::SetCameraPositionByMode(bool isPowerSave) {
    _isPowerSave = isPowerSave;
    SetMinimumCamera();
}

void CameraManager::SetMinimumCamera() {
    mainCamera->cullingMask = _isPowerSave ? 0 : ~0u;
    bool isMinimum = PlayerOptionManager::instance->GetMinimumOption();
    if (isMinimum) mainCamera->ShowLayer(effectsLayer, false);
    DamageManager::instance->isDamageView = !isMinimum && !_isPowerSave;
}

void CameraManager::SetCameraPowerUp(bool isPowerUp, bool isForce) {
    float size = isPowerUp ? 4 : plainSize;
    Tween::Stop(object);
    if (isForce) mainCamera->size = size;
    else Tween::To(object, mainCamera->size, size, 0.5f, {.ease = isPowerUp ? Ease::OutBounce : Ease::InBounce});
}
