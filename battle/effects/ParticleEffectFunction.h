#pragma once

// Takes its object away once the particles in it have ended.
class ParticleEffectFunction : public Component {
public:
    Action<> HandleOnComplete;

private:
    void Update() override;
};
