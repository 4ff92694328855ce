#pragma once
#include "battle/stage/CameraManager.layout.h"

// The battle's camera: StageManager::instance->cameraManager.
class CameraManager : public layout::CameraManager {
public:
    Ref<Object> followObj;  // without one it stays where it is
    Ref<Object> foeObj;     // it glides ahead until this one is clear of the HUD

    void Follow(Object& followed);
    void ShakeCamera(float amount, float time);
    void SetCameraPositionByMode(bool isPowerSave);  // while it is set, the world is not drawn
    void SetCameraPowerUp(bool isPowerUp, bool isForce);

private:
    void Created() override;
    void AfterUpdate() override;
    void SetMinimumCamera();

    bool _isPowerSave = false;
    float _lead = 0;
};
