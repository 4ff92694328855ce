#include "devtools/panel/SideScene.h"

#include "battle/skills/PlayerSkillManager.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/StageManager.h"
#include "core/ui/UIManager.h"
#include "server/Hooks.h"

COMPONENT(SideScene);

// It stays active, so that its panels keep up with the game.
static void ShowBattleScreen(bool isShown) {
    Object& screen = *SceneRoot().FindBelow("hud");
    screen.alpha = isShown ? 1 : 0;
}

void SideScene::Open(string_view layout) {
    StageManager& stage = *StageManager::instance;
    UI->CloseAllPopupUI();
    Above::StopBattle();
    PlayerSkillManager::instance->powerUpSkill.StopSkill(true);
    stage.field->RemoveProjectilesAndSkills();
    stage.field->SetActive(false);
    ShowBattleScreen(false);
    current = Make(layout).Get<SideScene>();
    stage.OnFieldCleared += {current, &SideScene::End};
}

void SideScene::Leave() {
    StopRoutines();  // a fade of its own would end that of the stage
    StageManager::instance->WaitChangeStage(StageType::Normal);
}

void SideScene::End() {
    UI->CloseAllPopupUI();
    SetActive(false);
    object.Destroy();
    StageManager::instance->field->SetActive(true);
    ShowBattleScreen(true);
}
