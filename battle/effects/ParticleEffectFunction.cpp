#include "battle/effects/ParticleEffectFunction.h"

#include "core/res/ResourceManager.h"
#include "engine/motion/particles.h"

COMPONENT(ParticleEffectFunction);

void ParticleEffectFunction::Update() {
    if (auto* particles = object.GetBelow<Particles>(); particles && particles->IsAlive()) return;
    std::exchange(HandleOnComplete, {})();
    ResourceManager::Destroy(&object);
}
