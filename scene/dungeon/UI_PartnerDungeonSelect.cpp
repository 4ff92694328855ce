#include "scene/dungeon/UI_PartnerDungeonSelect.h"

#include "core/defs/Display.h"
#include "records/partner/UserPartner.h"
#include "screens/partner/UI_PartnerItem.h"
#include "screens/quests/guide/UI_TutorialIndicator.h"
#include "tables/partners/Partner.h"

COMPONENT(UI_PartnerDungeonSelect);

// Whether he is deployed in the campaign says nothing here: the card's mark tells what a touch does.
static void SetPartnerUI(UI_PartnerItem& card, int partnerID, string_view sign) {
    card.SetPartner(partnerID);
    card.SetMark(partnerID ? sign : "");
    if (auto row = Chart::Partner->GetItem(partnerID))
        card._partnerNameText->color = Define::GradeNameColorDict[row->Grade];
}

void UI_PartnerDungeonSelect::SetNowMenuType(int index) {
    _nowPartnerCountry = Define::PartnerCountryType(index);
    SetBatchPartnerUI();
}

void UI_PartnerDungeonSelect::Refresh(Define::PartnerCountryType country) { _toggleButton->HandleToggle(int(country)); }

void UI_PartnerDungeonSelect::SetBatchPartnerUI() {
    const vector<int>& placed = *UserPartner->GetDungeonList(_nowPartnerCountry);
    for (size_t slot = 0; slot < uI_PartnerDGBatches.size(); ++slot)
        SetPartnerUI(*uI_PartnerDGBatches[slot], slot < placed.size() ? placed[slot] : 0, "sign-minus");
    _waiting.Fill(UserPartner->GetDungeonWaitList(_nowPartnerCountry),
                  [](auto& card, int partnerID) { SetPartnerUI(card, partnerID, "sign-plus"); });
    _countText->text = Text("출전 장수 {0} / {1}", placed.size(), uI_PartnerDGBatches.size());
    _emptyText->SetActive(_waiting.size() == 0);
    _exitButtonTutorial->SetActive(!UserPartner->GetDungeonList(Define::PartnerCountryType::Wee)->empty());
}

void UI_PartnerDungeonSelect::AddPartnerList(int partnerID) {
    if (UserPartner->AddDungeonPartner(partnerID)) SetBatchPartnerUI();
}

void UI_PartnerDungeonSelect::RemovePartner(int partnerID) {
    UserPartner->RemoveDungeonPartner(partnerID);
    SetBatchPartnerUI();
}

void UI_PartnerDungeonSelect::AutoSetBatch() {
    UserPartner->SetAutoDungeonPartner(_nowPartnerCountry);
    SetBatchPartnerUI();
}
