#pragma once

class Control;
class ProjectileControl;

// The arrows and spells in the air. They lie among the field's effects.
class ProjectileManager : public Singleton<ProjectileManager> {
public:
    ProjectileControl& SpawnProjectile(Control& createdControl, Control& targetControl);
    void Remove(ProjectileControl& pc);

    // Nothing in the game calls these yet.
    void OffAllObjects();
    vector<ProjectileControl*> projectileList() const;
};
