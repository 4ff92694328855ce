#include "screens/lord/UI_ThronePopup.h"

#include "battle/stats/CombatManager.h"
#include "core/res/SoundManager.h"
#include "core/ui/UIManager.h"
#include "core/ui/widgets/ToggleButton.h"
#include "core/util/NumberToString.h"
#include "records/profile/UserData.h"
#include "screens/events/parts/EventPanel.h"
#include "screens/lord/UI_ThroneDetailPanel.h"
#include "screens/lord/growth/UI_StatDetail.h"
#include "screens/lord/office/UI_RankUpConfirmPopup.h"
#include "screens/lord/parts/RankUpButton.h"
#include "screens/shared/GoodChip.h"
#include "screens/shared/UI_NeedCountPanel.h"
#include "services/Service.h"
#include "tables/growth/Rank.h"

class UI_TrainingDetail : public layout::UI_TrainingDetail {};
COMPONENT(UI_TrainingDetail);
class UI_FriendlyDetail : public layout::UI_FriendlyDetail {};
COMPONENT(UI_FriendlyDetail);
COMPONENT(UI_ThronePopup);

constexpr struct {
    ItemType currency;
    bool showsSheet = true;  // else the tab fills that room itself
    bool showsName = true;
} tabs[] = {{ItemType::Money},
            {ItemType::Stat},
            {ItemType::Dia, false},
            {ItemType::Crystal, false},
            {ItemType::Dice},
            {ItemType::Money},
            {ItemType::BLUE_INK, true, false},
            {ItemType::PAGI_ITEM, false, false},
            {ItemType::BOOK_ENCHANT, false}};

void UI_ThronePopup::Clear() { EventPanel::RefreshShown(); }

void UI_ThronePopup::Created() {
    CombatManager::instance->OnChangeCombat += {this, &UI_ThronePopup::RefershCombatText};
    UserData->HandleChangeLevelUp += {this, &UI_ThronePopup::SetUserInfoText};
    UserData->HandleRankStatChange += {this, &UI_ThronePopup::SetUserInfoText};
    UserData->HandleRankStatChange += {this, &UI_ThronePopup::CheckRankUp};
    _toggleButton->HandleToggle(0);
}

void UI_ThronePopup::OpenForceUI(int toggleNum) {
    auto& buttons = _toggleButton->object.Children();
    if (size_t(toggleNum) < buttons.size()) buttons[toggleNum]->Get<Button>()->click();
}

UI_ThronePopup::EnumThroneContents UI_ThronePopup::NowContent() const {
    int open = _toggleButton->GetNowToggleIndex();
    return open < 0 ? EnumThroneContents::None : EnumThroneContents(open);
}

void UI_ThronePopup::SetToggleContents() {
    SoundManager::instance->PlaySound("UI_MenuChange");
    RefreshUI();
}

void UI_ThronePopup::RefreshUI() {
    int open = int(NowContent());
    auto& details = _details->Children();
    for (Object* detail : details) detail->SetActive(detail == details[open]);
    details[open]->Get<UI_Base>()->RefreshUI();
    _throneDetailPanel->SetActive(tabs[open].showsSheet);
    if (tabs[open].showsSheet) _throneDetailPanel->Dress();
    playerViewPanel->SetActive(tabs[open].showsName);
    _needCountPanel->SetNeedPanel(tabs[open].currency);
    _fodder->SetActive(NowContent() == EnumThroneContents::Horse);
    SetUserInfoText();
    RefershCombatText();
    CheckRankUp();
}

void UI_ThronePopup::SetUserInfoText() {
    _nicknameText->text = Service::Nickname();
    levelText->text = Text("LV.{0}", UserData->Level);
    ShowRankName(*_rankNameText, UserData->Rank);
}

void UI_ThronePopup::RefershCombatText() {
    _combatText->text = Extension::ToMoneyStringCount(CombatManager::instance->GetNowCombat());
}

void UI_ThronePopup::CheckRankUp() {
    rankUpButton->SetActive(bool(Chart::Rank->GetItem(UserData->Rank + 1)));
    rankUpButton->SetReady(NowContent() == EnumThroneContents::Office && UserData->IsOkCheckRankUp());
}

void UI_ThronePopup::ShowRankUpPopup() { UI->ShowPopupUI<UI_RankUpConfirmPopup>()->ShowPopup(); }

void UI_ThronePopup::Celebrate() { _throneDetailPanel->StartLevelUpParticle(); }
