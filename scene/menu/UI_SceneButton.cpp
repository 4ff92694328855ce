#include "scene/menu/UI_SceneButton.h"

#include "core/ui/ContentLock.h"
#include "scene/guide/QuickMove.h"
#include "scene/menu/Menu.h"
#include "screens/quests/guide/UI_TutorialIndicator.h"

COMPONENT(UI_SceneButton);

void UI_SceneButton::Bind(Binder& bind) {
    layout::UI_SceneButton::Bind(bind);
    bind("opens", _window);
    _pointer->SetQuestTypes(QuickMove::GoalsIn(_window));
    _lockedSign->sprite = _sign->sprite;
}

void UI_SceneButton::Started() { _lock->SetContent(Menu::LockOf(_window)); }
void UI_SceneButton::Clicked() { Menu::Open(_window); }
