/*
 * Fills one slot's view with whoever Deployment finds there and remembers the slot number, which
 * the minus button later hands back to take him off.
 */
#include "screens/partner/deployment/PartnerSlot.h"

#include "screens/partner/deployment/Deployment.h"
#include "tables/partners/Partner.h"

COMPONENT(PartnerSlot);

void PartnerSlot::SetSlotNum(int slot) {
    _slotNum = slot;
    SetPartner(Deployment::PartnerIn(slot));
    SetMark("");
    _minusButton->SetActive(GetID() > 0);
    if (auto row = Chart::Partner->GetItem(GetID())) _partnerCountText->text = Text("+{0}", row->PartnerCost);
}

void PartnerSlot::OnMinus() { Deployment::Remove(_slotNum); }
