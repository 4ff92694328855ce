#include "scene/menu/UI_Scene.layout.h"

#include "core/ui/widgets/Shortcut.h"
#include "scene/menu/Menu.h"
#include "scene/menu/UI_SceneButton.h"
#include "server/data/ConstValue.h"
#include "services/Community.h"

// The buttons around the fight.
class UI_Scene : public layout::UI_Scene {
public:
    void ToggleSubMenu() { subMenuPanel->SetActive(!subMenuPanel->IsActiveSelf()); }
    void OpenInquiry() { Community::OpenInquiry(); }

private:
    void Started() override {
        guildButton->SetActive(Truncate<int>(Chart::ConstValue->GetValue("CONST_GUILD_COTENT", 0)) != 0);
        newbieEventButton->SetActive(Menu::IsNewbieEventOpen());
    }
};
COMPONENT(UI_Scene);
