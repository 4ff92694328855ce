/*
 * Pairs panels with buttons by position: button 0 shows panel 0, and so on. Init gathers both
 * lists and hooks the clicks; every switch then goes through ChangeUI, which throws with the index
 * and panel count if there is no such pair. PayGold stands apart from the bar and charges the
 * player.
 */
#include "devtools/starter/screens/InGameUI_BottomUI.h"

#include "core/ui/UIManager.h"
#include "core/ui/popups/AlertUI.h"
#include "devtools/starter/GameManager.h"
#include "records/profile/UserData.h"

COMPONENT(InGameUI_BottomUI);

// Each panel's own Init comes with its first showing.
void InGameUI_BottomUI::Init() {
    auto panels = object.GetAllBelow<InGameUI_BottomUIBase>();
    _bottomUIs.assign(panels.begin(), panels.end());
    auto buttons = _UIChangeButtonParentObject->GetAllBelow<Button>();
    _bottomUIButtons.assign(buttons.begin(), buttons.end());
    // The capture copies the value before the increment, so the first button gets 0.
    for (int index = 0; Button * button : buttons)
        button->click += {this, [this, index = index++] { ChangeUI(index); }};
    // Needs at least three panels and three buttons.
    ChangeUI(2);
}

void InGameUI_BottomUI::ChangeUI(int index) try {
    // A bad index throws here, before any tint or panel has changed.
    InGameUI_BottomUIBase* chosen = _bottomUIs.at(index);
    for (Button* button : _bottomUIButtons) button->object.box.tint = White;
    _bottomUIButtons.at(index)->object.box.tint = chosenGrey;
    for (InGameUI_BottomUIBase* panel : _bottomUIs) panel->SetActive(panel == chosen);
    chosen->Open();
} catch (const std::exception& error) {
    throw std::runtime_error(
        Text("활성되지 않은 Bottom UI가 존재합니다.\n시도된 UI : {0}번\n전체 Bottom UI 개수 : {1}\n\n{2}", index,
             _bottomUIs.size(), error.what()));
}

// True means that the gold is already taken; having exactly the price is enough.
bool PayGold(int64_t price, string_view title, string_view refusal) {
    bool isPayable = UserData->Money >= float(price);
    if (isPayable) InGameScene::GameManager::UpdateUserData(-float(price), 0);
    else UI->AlertUI().OpenWarningUI(title, refusal);
    return isPayable;
}
