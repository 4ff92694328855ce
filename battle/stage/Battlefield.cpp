#include "battle/stage/Battlefield.h"

#include "battle/actors/Control.h"
#include "battle/stage/StageManager.h"
#include "core/res/PoolManager.h"
#include "engine/motion/particles.h"

COMPONENT(Battlefield);

void Battlefield::Created() { StageManager::instance->Enter(*this); }

void Battlefield::Destroyed() {
    if (!Game::IsClosing()) StageManager::instance->Leave();
}

Object& Battlefield::Show(string_view effect, Vec2 place) {
    Object& shown = PoolManager::instance->Pop(effect, effects, Vec3(place));
    ParkAtEnd(&shown);
    return shown;
}

Routine Battlefield::ParkAtEnd(Ref<Object> effect) {
    Ref<Particles> particles = effect->GetBelow<Particles>();
    co_await Until([particles] { return !particles->IsAlive(); });
    PoolManager::instance->Push(*effect);
}

void Battlefield::RemoveProjectilesAndSkills() {
    StopRoutines();
    for (Object* part : {&*effects, &*drops})
        for (Object* effect : vector(part->Children())) PoolManager::instance->Push(*effect);
}

void Battlefield::Remove(Control* fighter) {
    if (!fighter) return;
    fighter->SetActive(false);
    fighter->object.Destroy();
}
