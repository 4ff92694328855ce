#pragma once
#include "screens/partner/fusion/PartnerFusion.h"
#include "screens/partner/fusion/UI_PartnerFusionPanel.layout.h"

// The fusion menu of the officers' window.
class UI_PartnerFusionPanel : public layout::UI_PartnerFusionPanel {
public:
    PartnerFusion fusion;

    void SetPartnerCountry(Define::PartnerCountryType country);
    void RefreshUI() override;
    void OnGradeChange();
    void AddPartner(int partnerID);
    void RemovePartner(int partnerID);
    void AddAllPartner();
    void FuseCard();
    void GetFailReward();

private:
    void Init() override;
    void Disabled() override { fusion.cards.Clear(); }
    void ShowCards();
    void ShowWork();
    void ShowResult(string_view grade, const PartnerFusion::Copies& drawn);
};
