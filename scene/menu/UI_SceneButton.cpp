/*
 * Ties a menu button to the window named by its "opens" attribute. The lock of that window sets
 * how the button looks, its guide goals feed the pointer, and a click hands the name to
 * Windows::Open.
 */
#include "scene/menu/UI_SceneButton.h"

#include "battle/stage/StageManager.h"
#include "core/ui/ContentLock.h"
#include "core/ui/widgets/UI_AlarmPoint.h"
#include "scene/guide/QuickMove.h"
#include "screens/quests/guide/UI_TutorialIndicator.h"
#include "screens/shared/Windows.h"

COMPONENT(UI_SceneButton);

void UI_SceneButton::Bind(Binder& bind) {
    layout::UI_SceneButton::Bind(bind);
    bind("opens", _window);
    // Needs the name, so it must come after the bind of "opens".
    _pointer->SetQuestTypes(QuickMove::GoalsIn(_window));
}

void UI_SceneButton::Started() {
    ContentLockManager::instance->OnCheck += {this, &UI_SceneButton::ShowLock};
    // The event tells only of later checks, so the first look is set here.
    ShowLock();
    // For a window that does not need the fight, the stage never switches the pointer.
    if (!Windows::NeedsFight(_window)) return;
    for (auto* change : {&StageManager::instance->OnStageSet, &StageManager::instance->OnFightStart})
        *change += {this, &UI_SceneButton::ShowPointer};
    ShowPointer();
}

void UI_SceneButton::ShowLock() {
    bool isLocked = !Windows::IsUnlocked(_window);
    _padlock->SetActive(isLocked);
    _alarmPoint->SetActive(!isLocked);
    _sign->object.box.isGrey = isLocked;
    _sign->object.alpha = _caption->object.alpha = isLocked ? 0.55f : 1;
}

// Between two stages the touch would be refused.
void UI_SceneButton::ShowPointer() { _pointer->SetActive(StageManager::instance->StageState == StageState::PLAYING); }

void UI_SceneButton::Clicked() { Windows::Open(_window); }
