#pragma once
#include "devtools/starter/Belongings.h"
#include "devtools/starter/ProcessManager.layout.h"

namespace BackendData::Chart::Stage {
struct Item;
}
class EnemyObject;

// The starter template, a small tap shooter: one enemy after the other, in the stage that the player's level names.
class ProcessManager : public layout::ProcessManager {
public:
    Starter::Belongings belongings;
    Starter::BuffManager buffs;

    static ProcessManager& Current() { return static_cast<ProcessManager&>(*current); }
    EnemyObject* GetEnemy() const;  // none unless he stands ready to be shot
    void Shoot(Vec2 from, const Sprite& sprite, float speed, double atk);
    Routine SaveByHand();
    Routine LogOut();

private:
    void Started() override;
    Routine Play();
    void ShowStage();
    void CreateEnemy();
    void UpdateEnemyStatus();
    void DieAdditionalStep();
    void DropItem(int itemID);
    void AttackEnemy();
    const BackendData::Chart::Stage::Item& Stage() const;

    size_t _currentStageNum = 0;  // in the table's list
    Ref<EnemyObject> _enemyItem;
};
