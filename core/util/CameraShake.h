#pragma once

// Shakes its object, a pivot that rests at the origin. The player's vibration option turns it off.
class CameraShake : public Component {
public:
    float ShakeAmount = 0;  // the farthest it moves in one frame

    void VibrateForTime(float time);
    static Vec3 InsideUnitSphere();  // any point

private:
    void AfterUpdate() override;
    float _shakeTime = 0;
};
