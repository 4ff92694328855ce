#pragma once
#include "core/defs/Items.h"
#include "screens/partner/roster/UI_PartnerPopup.layout.h"

// All officers of a country, owned or not: to raise, to fuse and to awaken.
class UI_PartnerPopup : public layout::UI_PartnerPopup {
public:
    int partnerNum = 1001;  // the selected one; he stays when the country changes

    void RefreshUI() override;
    void OnTab();
    void SelectPartnerItem(int partnerID);
    void CheckSoulStoneEvent();
    void Celebrate();
    void AutoBatch();
    void OpenBatchPopup();

private:
    void Init() override;
    void Shown() override;
    void MarkCountries();
    void ShowRoster(Define::PartnerUIType menu);
    void ShowValues();
    void OnSoulStoneTutorial(int step);  // the pointers up to that step may show

    Define::PartnerCountryType _partnerType = Define::PartnerCountryType::Wee;
    Define::PartnerUIType _partnerUIType = Define::PartnerUIType::Enchant;
};
