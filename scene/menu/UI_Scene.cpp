#include "scene/menu/UI_Scene.layout.h"

#include "core/ui/widgets/Shortcut.h"
#include "scene/menu/Menu.h"
#include "scene/menu/UI_SceneButton.h"
#include "screens/events/UI_DailyRewardPopup.h"
#include "screens/events/newcomers/FirstWeek.h"
#include "screens/events/newcomers/Gifts.h"
#include "server/data/ConstValue.h"
#include "server/data/ContentLock.h"
#include "services/Community.h"

// The buttons around the fight.
class UI_Scene : public layout::UI_Scene {
public:
    void ToggleSubMenu() { subMenuPanel->SetActive(!subMenuPanel->IsActiveSelf()); }
    void OpenInquiry() { Community::OpenInquiry(); }
    void OpenFirstPurchase() {
        if (auto* window = Menu::Open(hub)) window->object.Get<UI_DailyRewardPopup>()->Choose("UI_FirstRewardPanel");
    }

private:
    void Started() override {
        guildButton->SetActive(Truncate<int>(Chart::ConstValue->GetValue("CONST_GUILD_COTENT", 0)) != 0);
        KeepOffersFresh();
    }

    Routine KeepOffersFresh() {
        for (;;) {
            newbieEventButton->SetActive(Events::IsNewbieEventOpen());
            firstPurchaseButton->SetActive(FirstPurchase::IsOffered() &&
                                           Chart::ContentLock->GetIsConditionOK(Menu::LockOf(hub)));
            co_await RealSeconds(1);
        }
    }

    static constexpr string_view hub = "UI_DailyRewardPopup";
};
COMPONENT(UI_Scene);
