#include "screens/partner/brothers/UI_BrotherDetail.h"

#include "core/ui/UIManager.h"
#include "core/ui/widgets/ToggleButton.h"
#include "screens/partner/PartnerScreens.h"
#include "screens/partner/UI_PartnerItem.h"
#include "screens/partner/brothers/BondPanel.h"
#include "screens/partner/brothers/Brotherhood.h"
#include "screens/partner/brothers/UI_BrotherLevelPopup.h"
#include "screens/quests/guide/Gleam.h"
#include "screens/quests/guide/UI_TutorialIndicator.h"
#include "services/Community.h"
#include "services/Settings.h"
#include "tables/partners/BrotherEnchantAbil.h"

COMPONENT(UI_BrotherDetail);

using namespace PartnerScreens;

void UI_BrotherDetail::Enabled() {
    if (isInit) CloseAbilPanel();
}

Country UI_BrotherDetail::ShownCountry() const { return _countryTabs->Value<Country>(); }

void UI_BrotherDetail::RefreshUI() {
    for (size_t index = 0; index < _brothers.size(); ++index) {
        UI_PartnerItem& card = *_brothers[index];
        card.SetBrother(UserPartner->GetBrotherSlotEquipNum(Country(index)));
        if (!card.GetID()) card.ShowShadow();
        card.object.GetBelow<UI_TutorialIndicator>()->SetActive(card.GetID());
        card.SetMark(SignOf(Country(index)));
        card.object.GetBelow<Gleam>()->Show(Brotherhood::HasWork(Country(index)));
    }
    auto rows = HeldPartnersOf(ShownCountry());
    bool isFree = Brotherhood::HasFreePlace(ShownCountry());
    _partnerItems.Fill(rows, [&](UI_PartnerItem& card, auto* row) {
        card.SetBrother(row->PartnerID);
        card.object.GetBelow<Gleam>()->Show((isFree && row == rows.front()) || Brotherhood::CanEnchant(row->PartnerID));
    });
    _emptyText->SetActive(rows.empty());
    SetTotalBrotherLevelPanel();
}

void UI_BrotherDetail::SetTotalBrotherLevelPanel() {
    Country country = ShownCountry();
    auto& stages = *Chart::BrotherEnchantAbil;
    int total = UserPartner->GetBrotherTotalLevel(country);
    auto next = stages.GetNextItem(total, country);
    _brotherLevelDetailText->text = Text("{0}장수 인연 총합 단계 : {1}", Define::CountryNameDicts[country],
                                         next ? std::to_string(stages.GetNowLevel(total, country)) : "Max");
    _brotherNextLevelText->text = "다음 단계 : " + (next ? std::to_string(next->Level) : "Max");
    auto goal = next ? next : stages.GetMaxItem(country);
    int need = goal ? goal->NeedLevel : total;
    _brotherLevelSlider->value = next ? float(total) / float(need) : 1;
    _brotherLevelSlider->text = Text("{0} / {1}", total, need);
}

void UI_BrotherDetail::SelectNum(int partnerID, int country) {
    _countryTabs->HandleToggle(country);
    if (partnerID) OpenPartnerAbilPanel(partnerID);
}

void UI_BrotherDetail::OpenPartnerAbilPanel(int partnerID) {
    _partnerItemPanel->SetActive(false);
    _partnerAbilPanel->SetActive(true);
    _partnerAbilPanel->SetPartnerAbilUI(partnerID);
}

void UI_BrotherDetail::CloseAbilPanel() {
    _partnerAbilPanel->SetActive(false);
    _partnerItemPanel->SetActive(true);
    RefreshUI();
}

void UI_BrotherDetail::OpenBrotherLevelPopup() { UI->ShowPopupUI<UI_BrotherLevelPopup>()->SetCountry(ShownCountry()); }
void UI_BrotherDetail::OpenDetailBoard() { Community::OpenArticle(Settings::GetInt("brotherArticle")); }
