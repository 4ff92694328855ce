#include "screens/lord/UI_ThronePopup.h"

#include "battle/stats/CombatManager.h"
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

void UI_ThronePopup::Clear() { EventPanel::RefreshShown(); }

void UI_ThronePopup::Created() {
    CombatManager::instance->OnChangeCombat += {this, &UI_ThronePopup::RefershCombatText};
    UserData->HandleChangeLevelUp += {this, &UI_ThronePopup::SetUserInfoText};
    UserData->HandleRankStatChange += {this, &UI_ThronePopup::SetUserInfoText};
    UserData->HandleRankStatChange += {this, &UI_ThronePopup::CheckRankUp};
}

void UI_ThronePopup::OpenForceUI(EnumThroneContents content) { _toggleButton->Touch(content); }

void UI_ThronePopup::SetToggleContents() {
    TabButton& tab = _toggleButton->Chosen();
    tab.Page<UI_Base>().RefreshUI();
    if (_throneDetailPanel->object.IsActiveSelf()) _throneDetailPanel->Dress();
    _needCountPanel->SetNeedPanel(tab.item);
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
    bool isOffice = _toggleButton->Value<EnumThroneContents>() == EnumThroneContents::Office;
    rankUpButton->SetReady(isOffice && UserData->IsOkCheckRankUp());
}

void UI_ThronePopup::ShowRankUpPopup() { UI->ShowPopupUI<UI_RankUpConfirmPopup>()->ShowPopup(); }

void UI_ThronePopup::Celebrate() { _throneDetailPanel->StartLevelUpParticle(); }
