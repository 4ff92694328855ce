#include "scene/menu/UI_Scene.layout.h"

#include "core/ui/UIManager.h"
#include "core/ui/widgets/Shortcut.h"
#include "engine/ui/screen.h"
#include "scene/menu/UI_SceneButton.h"
#include "screens/events/UI_DailyRewardPopup.h"
#include "screens/events/newcomers/FirstWeek.h"
#include "screens/events/newcomers/Gifts.h"
#include "screens/shared/Windows.h"
#include "server/data/ConstValue.h"
#include "services/Community.h"

// The buttons around the fight.
class UI_Scene : public layout::UI_Scene {
public:
    void ToggleSubMenu() { subMenuPanel->SetActive(!subMenuPanel->IsActiveSelf()); }
    void OpenInquiry() { Community::OpenInquiry(); }
    void OpenFirstPurchase() {
        if (auto* window = Windows::Open(hub)) window->object.Get<UI_DailyRewardPopup>()->Choose("UI_FirstRewardPanel");
    }

private:
    void Started() override {
        guildButton->SetActive(Truncate<int>(Chart::ConstValue->GetValue(Const::CONST_GUILD_COTENT, 0)) != 0);
        Screen::OnTouch += {this, &UI_Scene::FoldUnlessTouched};
        UI->OnSpareBackKey += {this, &UI_Scene::FoldOnBackKey};
        KeepOffersFresh();
    }

    // The sub-menu waits behind the windows that it has opened, and goes at a touch elsewhere.
    void FoldUnlessTouched(Vec2 point) {
        if (!subMenuPanel->IsActive() || UI->Top()) return;
        if (!Screen::RectOf(*subMenuPanel).Contains(point) && !Screen::RectOf(menu->object).Contains(point))
            subMenuPanel->SetActive(false);
    }

    void FoldOnBackKey(bool& isUsed) {
        isUsed |= subMenuPanel->IsActive();
        subMenuPanel->SetActive(false);
    }

    Routine KeepOffersFresh() {
        for (;;) {
            newbieEventButton->SetActive(Events::IsNewbieEventOpen() && Windows::IsUnlocked("UI_NewbieRewardPopup"));
            firstPurchaseButton->SetActive(FirstPurchase::IsOffered() && Windows::IsUnlocked(hub));
            co_await RealSeconds(1);
        }
    }

    static constexpr string_view hub = "UI_DailyRewardPopup";
};
COMPONENT(UI_Scene);
