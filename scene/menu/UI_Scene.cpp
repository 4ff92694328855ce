#include "scene/menu/UI_Scene.layout.h"

#include "scene/menu/UI_SceneButton.h"
#include "screens/events/newcomers/FirstWeek.h"
#include "server/data/ConstValue.h"
#include "services/Community.h"

class OpenQuestionPopup : public layout::OpenQuestionPopup {
public:
    void OpenPopUp() { Community::OpenInquiry(); }
};
COMPONENT(OpenQuestionPopup);

// The buttons around the fight.
class UI_Scene : public layout::UI_Scene {
public:
    void ToggleSubMenu() { subMenuPanel->SetActive(!subMenuPanel->IsActiveSelf()); }
    Ref<UI_SpeedUpPanel> GetSpeedUpPanel() const { return speedUpbutton; }

private:
    void Started() override {
        guildButton->SetActive(Truncate<int>(Chart::ConstValue->GetValue(Const::CONST_GUILD_COTENT, 0)) != 0);
        newbieEventButton->SetActive(Events::IsNewbieEventOpen());
    }
};
COMPONENT(UI_Scene);
