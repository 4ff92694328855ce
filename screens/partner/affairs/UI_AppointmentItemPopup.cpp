#include "screens/partner/affairs/UI_AppointmentItemPopup.h"

#include "records/partner/UserPartner.h"
#include "screens/partner/UI_PartnerItem.h"

COMPONENT(UI_AppointmentItemPopup);

void UI_AppointmentItemPopup::LoadLargeData(int post, Action<int> onChosen) {
    _onChosen = std::move(onChosen);
    _cards.Fill(UserPartner->GetAppointPartnerItem(post), [](UI_PartnerItem& card, auto* item) {
        card.SetPartner(item->ItemID);
        card.SetMark("");
        card.SetHeading(Text("각성 {0}단계", UserPartner->GetItem(item->ItemID)->PartnerRankUpNum));
    });
}

void UI_AppointmentItemPopup::SetAppointItem(int partnerID) {
    _onChosen(partnerID);
    ClosePopupUI();
}
