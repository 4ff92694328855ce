/*
 * Fills a menu with the running deals and shows the chosen one in the panel beside it. The button
 * carries the deal's ID from the filling to the selection.
 */
#include "screens/dormant/UI_HotdealPopup.layout.h"

#include "core/res/SoundManager.h"
#include "core/ui/widgets/UI_MenuButton.h"
#include "screens/shop/deals/Hotdeals.h"
#include "screens/shop/deals/UI_DailyHotdealPanel.h"

// Cuts out the word wherever it occurs and leaves the spaces around it. Each round shortens the
// title, so the loop ends.
static string CaptionOf(string title) {
    constexpr string_view word = "핫딜";
    for (size_t at; (at = title.find(word)) != string::npos;) title.erase(at, word.size());
    return title;
}

// The deals that are on sale, in the order in which they were opened, beside the chosen one.
class UI_HotdealPopup : public layout::UI_HotdealPopup {
public:
    void SelectMenuButton(int index) {
        // A negative index turns into a huge size_t, so this also refuses it, as well as index 0
        // of an empty menu.
        if (size_t(index) >= menuButtons.size()) return;
        SoundManager::instance->PlaySound("UI_MenuChange");
        for (auto* button : menuButtons.InUse()) button->Turn(button == &menuButtons[index]);
        _hotdealPanel->SetHotdealItem(menuButtons[index]._shopId);
    }

private:
    void Init() override {
        menuButtons.Fill(Hotdeals::GetRunning(), [](UI_MenuButton& button, int hotdealID) {
            button._shopId = hotdealID;
            button.text = CaptionOf(Chart::Hotdeal->GetItem(hotdealID)->HotDealTitleName);
        });
        _hotdealPanel->SetActive(menuButtons.size() > 0);
        SelectMenuButton(0);
    }
};
COMPONENT(UI_HotdealPopup);
