#include "screens/lord/UI_ThronePopup.h"

#include "core/res/SoundManager.h"
#include "core/ui/widgets/ToggleButton.h"
#include "records/Goods.h"
#include "screens/lord/UI_ThroneDetailPanel.h"
#include "screens/lord/growth/UI_StatDetail.h"
#include "screens/shared/UI_NeedCountPanel.h"

COMPONENT(UI_ThronePopup);

constexpr struct {
    int good;
    bool showsLord;  // else the tab fills that room itself
} tabs[] = {{Goods::Gold, true},     {Goods::Honor, true}, {Goods::Fodder, false},
            {Goods::Crystal, false}, {Goods::Dice, true},  {Goods::Gold, true},
            {Goods::Brother, false}, {Goods::Pagi, false}, {Goods::BookEnchant, false}};

void UI_ThronePopup::Created() { _toggleButton->HandleToggle(0); }

void UI_ThronePopup::OpenForceUI(int toggleNum) {
    auto& buttons = _toggleButton->object.Children();
    if (size_t(toggleNum) < buttons.size()) buttons[toggleNum]->Get<Button>()->click();
}

void UI_ThronePopup::OnTab() {
    if (isInit) SoundManager::instance->PlaySound("UI_MenuChange");
    RefreshUI();
}

void UI_ThronePopup::RefreshUI() {
    int open = _toggleButton->GetNowToggleIndex();
    auto& details = _details->Children();
    for (Object* detail : details) detail->SetActive(detail == details[open]);
    details[open]->Get<UI_Base>()->RefreshUI();
    playerViewPanel->SetActive(tabs[open].showsLord);
    _needCountPanel->SetNeedPanel(tabs[open].good);
}

void UI_ThronePopup::Celebrate() { playerViewPanel->StartLevelUpParticle(); }
