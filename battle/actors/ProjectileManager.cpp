#include "battle/actors/ProjectileManager.h"

#include "battle/actors/ProjectileControl.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/StageManager.h"
#include "core/res/PoolManager.h"

COMPONENT(ProjectileManager);

static Object& Air() { return *StageManager::instance->field->effects; }

ProjectileControl& ProjectileManager::SpawnProjectile(Control& createdControl, Control& targetControl) {
    auto& shot = PoolManager::instance->Pop<ProjectileControl>(Air());
    shot.Init(createdControl, targetControl, ProjectileMove::MoveDirection::Line);
    return shot;
}

void ProjectileManager::Remove(ProjectileControl& pc) { PoolManager::instance->Push(pc.object); }

void ProjectileManager::OffAllObjects() {
    for (ProjectileControl* shot : projectileList()) Remove(*shot);
}

vector<ProjectileControl*> ProjectileManager::projectileList() const { return Air().GetAllBelow<ProjectileControl>(); }
