#pragma once
#include "core/defs/Items.h"
#include "screens/partner/fusion/PartnerFusion.h"
#include "screens/partner/fusion/UI_PartnerFusionPanel.layout.h"

// The fusion menu of the officers' window.
class UI_PartnerFusionPanel : public layout::UI_PartnerFusionPanel {
public:
    PartnerFusion fusion;
    Action<int> OnTouch;  // of an officer's card
    Event<> OnCheckSoulStoneTutorial;

    void SetPartnerCountry(Define::PartnerCountryType country);
    void RefreshUI() override;
    void StarChangeToggleOption();
    void Touch(int partnerID) { OnTouch(partnerID); }
    void AddPartner(int partnerID);
    void RemovePartner(int partnerID);
    void AddAllPartner();
    void FuseCard();
    void GetFailReward();

private:
    void ShowCards();
    void ShowWork();
    void ShowResult(string_view grade, const PartnerFusion::Copies& drawn);
};
