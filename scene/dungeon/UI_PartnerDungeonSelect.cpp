#include "scene/dungeon/UI_PartnerDungeonSelect.h"

#include "core/ui/AlarmManager.h"
#include "core/ui/widgets/ToggleButton.h"
#include "records/partner/UserPartner.h"
#include "screens/partner/UI_PartnerItem.h"
#include "screens/quests/guide/UI_TutorialIndicator.h"

COMPONENT(UI_PartnerDungeonSelect);

// Whether he is deployed in the campaign says nothing here: the card's mark tells what a touch does.
static void ShowCard(UI_PartnerItem& card, int partnerID, string_view sign) {
    card.SetPartner(partnerID);
    card.SetMark(partnerID ? sign : "");
}

Define::PartnerCountryType UI_PartnerDungeonSelect::Country() const {
    return Define::PartnerCountryType(_toggleButton->GetNowToggleIndex());
}

void UI_PartnerDungeonSelect::Refresh(Define::PartnerCountryType country) { _toggleButton->HandleToggle(int(country)); }

void UI_PartnerDungeonSelect::RefreshUI() {
    const vector<int>& placed = *UserPartner->GetDungeonList(Country());
    for (size_t slot = 0; slot < _slots.size(); ++slot)
        ShowCard(*_slots[slot], slot < placed.size() ? placed[slot] : 0, "sign-minus");
    _waiting.Fill(UserPartner->GetDungeonWaitList(Country()),
                  [](auto& card, int partnerID) { ShowCard(card, partnerID, "sign-plus"); });
    _countText->text = Text("출전 장수 {0} / {1}", placed.size(), _slots.size());
    _emptyText->SetActive(_waiting.size() == 0);
    _exitButtonTutorial->SetActive(!UserPartner->GetDungeonList(Define::PartnerCountryType::Wee)->empty());
}

void UI_PartnerDungeonSelect::AddPartner(int partnerID) {
    if (UserPartner->AddDungeonPartner(partnerID)) RefreshUI();
    else Announce("더 이상 배치할 수 없습니다.");
}

void UI_PartnerDungeonSelect::RemovePartner(int partnerID) {
    UserPartner->RemoveDungeonPartner(partnerID);
    RefreshUI();
}

void UI_PartnerDungeonSelect::AutoSetBatch() {
    UserPartner->SetAutoDungeonPartner(Country());
    RefreshUI();
}
