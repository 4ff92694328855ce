/*
 * Makes clouds on the right and lets each drift left until it passes the far edge and removes
 * itself.
 */
#include "devtools/starter/field/Clouds.h"

class CloudItem : public Component {
    static constexpr float _speed = 3, _destroyPositionX = -7;

    void Update() override {
        object.position.x -= _speed * Time::delta;
        if (object.position.x < _destroyPositionX) object.Destroy();
    }
};
COMPONENT(CloudItem);

COMPONENT(CloudManager);

void CloudManager::Update() {
    // Time counts only after Init. _createTime starts at 0, so the first clouds come at once and
    // later ones after 1 to 3 seconds.
    if (!_isStart || (_currentTime += Time::delta) <= _createTime) return;
    CreateCloud();
    _currentTime = 0;
    _createTime = Random::Range(1.f, 3.f);
}

void CloudManager::CreateCloud() {
    constexpr float _createPosX = 7;
    for (int left = Random::Range(1, 3); left > 0; --left) {
        Object& cloud = Make("starter-cloud", &object);
        float size = Random::Range(0.5f, 0.7f);
        // From x 7 to 12 down to -7 at speed 3, a cloud lives about 4.7 to 6.3 seconds.
        cloud.position = {_createPosX + Random::Range(0.f, 5.f), Random::Range(0.f, 5.f)};
        cloud.scale = {size, size, 1};
    }
}
