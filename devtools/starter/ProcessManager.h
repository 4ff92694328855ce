#pragma once
#include "tables/stages/Stage.h"

class EnemyObject;
class Player;

namespace InGameScene {

// Sends one enemy after the other, in the stage that the player's level names.
class ProcessManager : public Owner {
public:
    Event<const Chart::Stage::Item&> OnStageStart;
    Event<EnemyObject&> OnNewEnemy;

    void Init(Player& player, Object& field);
    void SetStage();
    void StartGame() { StartNextStage(); }
    void StartNextStage();
    Ref<EnemyObject> GetEnemy() const { return _enemyItem; }
    void RespawnNextEnemy();
    void RespawnRandomEnemy();
    void GoNextStage();
    void CreateEnemy(int enemyID);
    void UpdateEnemyStatus(EnemyObject&) {}
    void DropItem(Vec2 enemyPosition, int itemID);
    const Chart::Stage::Item& Stage() const { return Chart::Stage->List().at(_currentStageNum); }

private:
    Routine FadeIntoNextStage();

    Ref<Player> _player;
    Ref<Object> _field;
    size_t _currentStageNum = 0;  // in the table's list
    Ref<EnemyObject> _enemyItem;
};

}
