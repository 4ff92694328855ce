#include "battle/stage/CameraManager.h"

#include "battle/stats/DamageManager.h"
#include "core/Above.h"
#include "core/PlayerOptionManager.h"
#include "core/util/CameraShake.h"

COMPONENT(CameraManager);

constexpr int uiLayer = 5, optionalLayers[] = {8, 17};

void CameraManager::Created() {
    Above::SetCameraPositionByMode += {this, &CameraManager::SetCameraPositionByMode};
    PlayerOptionManager::instance->OnMinimumChange += {this, &CameraManager::SetMinimumCamera};
    SetMinimumCamera();
}

// A narrow screen also shows more of sky and ground, or the fight would not fit its width.
static float Widening() { return std::clamp(16 / 9.f * Screen::size.y / Screen::size.x, 1.f, 1.2f); }

float CameraManager::Lead() const {
    constexpr float wanted = 10.8f;  // of the road ahead, in view
    constexpr float room = 2.2f;     // behind him, for his horse and his swing
    float toTheEdge = mainCamera->size * Screen::size.x / Screen::size.y;
    return std::min(std::clamp(wanted - toTheEdge, 2.2f, 3.4f), std::max(toTheEdge - room, 0.f));
}

void CameraManager::Follow() {
    bool follows = followObj && followObj != &object;
    if (follows) object.position.x = followObj->WorldPosition().x;
    object.position.y = _isPowerSave ? 15 : 0;
    mainCamera->size = _size * Widening();
    // Right of the middle of an upright screen he would push a lone foe out of it.
    bool isTooFar = mostLead < 0 && Screen::size.x < Screen::size.y;
    _view->position = {follows ? std::min(Lead(), isTooFar ? INFINITY : mostLead) : 0, 0};
}

void CameraManager::AfterUpdate() {
    if (_isPowerSave) return;
    Follow();
    if (_shakeTime <= 0) return;
    _view->position = _view->position + CameraShake::InsideUnitSphere() * ShakeAmount;
    _shakeTime -= Time::delta;
}

void CameraManager::SetUI(bool toggle) {
    _showsUI = toggle;
    SetMinimumCamera();
}

void CameraManager::ShakeCamera(float amount, float time) {
    cameraShake->ShakeAmount = amount;
    cameraShake->VibrateForTime(time);
}

void CameraManager::SetCameraPositionByMode(bool isPowerSave) {
    _isPowerSave = isPowerSave;
    Follow();
    SetMinimumCamera();
}

void CameraManager::SetMinimumCamera() {
    mainCamera->cullingMask = _isPowerSave ? 0 : ~0u;
    bool isMinimum = PlayerOptionManager::instance->GetMinimumOption();
    if (isMinimum)
        for (int layer : optionalLayers) mainCamera->ShowLayer(layer, false);
    if (!_showsUI) mainCamera->ShowLayer(uiLayer, false);
    DamageManager::instance->isDamageView = !isMinimum && !_isPowerSave;
}

void CameraManager::SetCameraPowerUp(bool isPowerUp, bool isForce) {
    float size = isPowerUp ? 4 : 4.5f;
    if (isForce) Zoom(size);
    else Zoom(size, isPowerUp ? Ease::OutBounce : Ease::InBounce);
}

void CameraManager::Zoom(float size, std::optional<Ease> ease) {
    Tween::Stop(object);
    if (ease) Tween::To(object, _size, size, 0.5f, {.ease = *ease});
    else _size = size;
}
