#include "core/util/CameraShake.h"

#include "core/PlayerOptionManager.h"

COMPONENT(CameraShake);

Vec3 CameraShake::InsideUnitSphere() {
    for (;;) {
        Vec3 point{Random::Range(-1.f, 1.f), Random::Range(-1.f, 1.f), Random::Range(-1.f, 1.f)};
        if (point.Length() <= 1) return point;
    }
}

void CameraShake::VibrateForTime(float time) {
    if (PlayerOptionManager::instance->GetViberateOption()) _shakeTime = time;
}

void CameraShake::AfterUpdate() {
    if (_shakeTime > 0) {
        object.position = object.position + InsideUnitSphere() * ShakeAmount;
        _shakeTime -= Time::delta;
    } else {
        object.position = {};
    }
}
