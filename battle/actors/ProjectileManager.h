#pragma once

class Control;
class ProjectileControl;

// The arrows and spells in the air. They lie among the field's effects.
class ProjectileManager : public Singleton<ProjectileManager> {
public:
    ProjectileControl& SpawnProjectile(Control& createdControl, Control& targetControl);
    void Remove(ProjectileControl& pc);
    void OffAllObjects();
    vector<ProjectileControl*> projectileList() const;
};
