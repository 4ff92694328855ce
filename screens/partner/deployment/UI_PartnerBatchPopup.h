#pragma once
#include "screens/partner/deployment/UI_PartnerBatchPopup.layout.h"

// The slot bar alone, for an officer who has been chosen elsewhere.
class UI_PartnerBatchPopup : public layout::UI_PartnerBatchPopup {
public:
    void SetNowSelectPartner(int partnerNum);
    void SetPartnerBatchCount();
    void AutoBatch();

private:
    void Shown() override { SetPartnerBatchCount(); }
};
