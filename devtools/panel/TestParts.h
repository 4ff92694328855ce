#pragma once

// Plays the particles below it in turn, each where a finger comes down. It outlives its scene.
class SpawnParticleOnTouch : public Component {
    void Started() override;
    void Play(Vec2 point);

    size_t indexParticle = 0;
};
