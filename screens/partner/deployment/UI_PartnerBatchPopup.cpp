/*
 * Hands the chosen officer to the slot bar and rewrites the troop count once automatic deployment
 * is done.
 */
#include "screens/partner/deployment/UI_PartnerBatchPopup.h"

#include "screens/partner/deployment/PartnerSlots.h"

COMPONENT(UI_PartnerBatchPopup);

// SetMode works as a toggle, so passing the officer already selected would deselect him.
void UI_PartnerBatchPopup::SetNowSelectPartner(int partnerNum) {
    if (partnerSlots->Selected() != partnerNum) partnerSlots->SetMode(partnerNum);
}

void UI_PartnerBatchPopup::SetPartnerBatchCount() { batchCountText->text = PartnerSlots::CountText(); }

void UI_PartnerBatchPopup::AutoBatch() { partnerSlots->AutoBatch({this, &UI_PartnerBatchPopup::SetPartnerBatchCount}); }
