/*
 * Runs the round of stages and enemies. StartNextStage sends the player in, announces the stage
 * and creates an enemy; RespawnNextEnemy then either repeats the stage or walks the player out,
 * fades, and comes back to StartNextStage. Init must come first, since it sets the player and the
 * field that these steps use.
 */
#include "devtools/starter/ProcessManager.h"

#include "core/ui/UIManager.h"
#include "core/ui/popups/FadeUI.h"
#include "devtools/starter/field/EnemyObject.h"
#include "devtools/starter/field/Player.h"
#include "devtools/starter/field/Things.h"
#include "records/profile/UserData.h"

namespace InGameScene {

void ProcessManager::Init(Player& player, Object& field) {
    _player = &player;
    _field = &field;
    SetStage();
}

void ProcessManager::SetStage() {
    auto& stages = Chart::Stage->List();
    _currentStageNum = 0;
    // Takes the last stage before the list reaches the player's level, or the first if there is
    // none: stage levels 1, 5, 10 and a player at 6 give index 1.
    for (size_t index = 0; index < stages.size() && stages[index].StageLevel < UserData->Level; ++index)
        _currentStageNum = index;
}

void ProcessManager::StartNextStage() {
    _player->SetMove(Player::MoveState::MoveToAttack, {});
    OnStageStart(Stage());
    RespawnRandomEnemy();
}

void ProcessManager::RespawnNextEnemy() {
    // The end of the list is tested first, so that the index never passes it.
    if (_currentStageNum + 1 == Chart::Stage->List().size() || Stage().StageLevel >= UserData->Level)
        return RespawnRandomEnemy();
    ++_currentStageNum;
    GoNextStage();
}

void ProcessManager::RespawnRandomEnemy() {
    auto& kinds = Stage().EnemyInfoList;
    CreateEnemy(kinds.at(Random::Range(0, int(kinds.size()))).EnemyID);
}

void ProcessManager::CreateEnemy(int enemyID) {
    constexpr Vec3 entry{4, 2.5f}, stayPosition{1.7f, 1.7f};
    auto& row = *Chart::Enemy->GetItem(enemyID);
    _enemyItem = Make<EnemyObject>(_field);
    _enemyItem->object.position = entry;
    // Init copies MaxHp into Hp, so it must be set before; stage level 3 gives 90.
    _enemyItem->MaxHp = 30 * float(Stage().StageLevel);
    _enemyItem->Init(row, 1, stayPosition);
    OnNewEnemy(*_enemyItem);
}

void ProcessManager::GoNextStage() {
    _player->SetMove(Player::MoveState::MoveToNextStage, {this, &ProcessManager::FadeIntoNextStage});
}

Routine ProcessManager::FadeIntoNextStage() {
    co_await ::UI->FadeUI().FadeStart(FadeUI::FadeType::ChangeToBlack, 1);
    co_await ::UI->FadeUI().FadeStart(FadeUI::FadeType::ChangeToTransparent, 1);
    StartNextStage();
}

void ProcessManager::DropItem(Vec2 enemyPosition, int) {
    Object& drop = Make("DropItemObject", _field);
    drop.position = Vec3(enemyPosition);
    drop.scale = {0.3f, 0.3f, 1};
    int across = Random::Range(50, 100);
    // An odd number goes left and an even one right: 51 becomes -51, 60 stays 60.
    drop.Add<Tossed>().Push({float(across % 2 ? -across : across), float(Random::Range(100, 150))});
    drop.Destroy(4);
}

}
