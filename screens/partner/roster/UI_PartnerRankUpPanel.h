#pragma once
#include "screens/partner/roster/UI_PartnerRankUpPanel.layout.h"

// Awakening: spare copies of an officer open his abilities, one with each step.
class UI_PartnerRankUpPanel : public layout::UI_PartnerRankUpPanel {
public:
    Event<> Grown;

    using UI_Base::SetUI;
    void SetUI(int partnerID);
    void OnRankUpButton();

private:
    int _partnerID = 0;
};
