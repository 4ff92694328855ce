#pragma once
#include "battle/stage/CameraManager.layout.h"

// The battle's camera: StageManager::instance->cameraManager.
class CameraManager : public layout::CameraManager {
public:
    // So far left of the middle stands whom it follows, for his foes come from the right: farther in a narrow view, as
    // long as that holds him.
    float Lead() const;

    Ref<Object> followObj;      // without one it stays where it is, and looks straight at that place
    float mostLead = INFINITY;  // with 0 he stands in the middle; below 0 an upright screen ignores it
    float ShakeAmount = 0;      // of VibrateForTime

    void ShakeCamera(float amount, float time);      // unless the player has turned it off
    void SetUI(bool toggle);                         // the bars over the heads
    void SetCameraPositionByMode(bool isPowerSave);  // it looks at the sky, and draws nothing
    void SetCameraPowerUp(bool isPowerUp, bool isForce);
    void SetStartSceneCamera() { Zoom(3.8f); }
    void SetStartPlayerSceneCamera() { Zoom(3.5f, Ease::OutBounce); }

    // Nothing in the game calls these yet.
    void VibrateForTime(float time) { _shakeTime = time; }  // whatever he has chosen

private:
    void Created() override;
    void AfterUpdate() override;
    void Follow();
    void SetMinimumCamera();
    void Zoom(float size, std::optional<Ease> ease = {});  // without an ease, at once

    bool _isPowerSave = false, _showsUI = true;
    float _shakeTime = 0, _size = 4.5f;  // of the view, where the screen is wide
};
