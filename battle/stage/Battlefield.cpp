#include "battle/stage/Battlefield.h"

#include "battle/actors/Control.h"
#include "battle/effects/ParticleEffectFunction.h"
#include "battle/stage/StageManager.h"
#include "core/res/PoolManager.h"
#include "core/util/Objects.h"

COMPONENT(Battlefield);

void Battlefield::Created() { StageManager::instance->Enter(*this); }

void Battlefield::Destroyed() {
    if (!Game::IsClosing()) StageManager::instance->Leave();
}

Object& Battlefield::Show(string_view effect, Vec2 place) {
    Object& shown = PoolManager::instance->Pop(effect, effects, Vec3(place));
    Util::GetOrAddComponent<ParticleEffectFunction>(shown);
    return shown;
}

void Battlefield::RemoveProjectilesAndSkills() {
    for (Object* part : {&*effects, &*drops})
        for (Object* effect : vector(part->Children())) PoolManager::instance->Push(*effect);
}

void Battlefield::Remove(Control* fighter) {
    if (!fighter) return;
    fighter->SetActive(false);
    fighter->object.Destroy();
}
