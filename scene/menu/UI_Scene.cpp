/*
 * Runs the buttons around the fight. The start decides whether the guild and newcomer buttons are
 * there, and a routine begun on enabling keeps the dots of three buttons in step with
 * Waiting::Lights.
 */
#include "scene/menu/UI_Scene.h"

#include "core/ui/widgets/UI_AlarmPoint.h"
#include "engine/ui/screen.h"
#include "scene/menu/BeginnerBuff.h"
#include "scene/menu/UI_SceneButton.h"
#include "screens/events/newcomers/FirstWeek.h"
#include "screens/quests/guide/Waiting.h"
#include "server/data/ConstValue.h"
#include "services/Community.h"

class OpenQuestionPopup : public layout::OpenQuestionPopup {
public:
    void OpenPopUp() { Community::OpenInquiry(); }
};
COMPONENT(OpenQuestionPopup);
COMPONENT(UI_Scene);

void UI_Scene::ToggleSubMenu() {
    menu->isBack = !subMenuPanel->IsActiveSelf();  // the same button folds it again
    subMenuPanel->SetActive(menu->isBack);
    Screen::Settle();
}

Object& UI_Scene::GetSpeedUpPanel() const { return speedUpbutton->object; }

void UI_Scene::Started() {
    // A constant of 0, or a fraction cut down to 0, hides the guild button.
    guildButton->SetActive(Truncate<int>(Chart::ConstValue->GetValue(Const::CONST_GUILD_COTENT, 0)) != 0);
    newbieEventButton->SetActive(Events::IsNewbieEventOpen());
}

Routine UI_Scene::SwitchDots() {
    // The first pass comes at once, the wait only between passes.
    for (;; co_await RealSeconds(1))
        for (UI_SceneButton* button : {&*partner, &*dungeon, &*roullete}) {
            auto& dot = *button->object.GetBelow<UI_AlarmPoint>();
            // The image is touched only when the state differs, not every second.
            if (bool isOn = Waiting::Lights(dot._alarmPoint); isOn != dot.IsOnPoint()) dot.OnOffPointImage(isOn);
        }
}
