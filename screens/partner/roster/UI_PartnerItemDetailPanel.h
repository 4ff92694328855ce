#pragma once
#include "screens/partner/PartnerScreens.h"
#include "screens/partner/roster/UI_PartnerItemDetailPanel.layout.h"

// How the selected officer fights, and the buttons that raise and exchange him.
class UI_PartnerItemDetailPanel : public layout::UI_PartnerItemDetailPanel {
public:
    Event<> Grown;

    void UpdateUI(int partnerID);
    Routine OpenChangePopup();

private:
    void Init() override;
    void ShowTraits(const Chart::Partner::Item& row);
    void LevelUp();
    void EndHold();

    int _nowSelectPartnerNum = 0;
    PartnerScreens::SaveCounter _saves;
};
