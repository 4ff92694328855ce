#pragma once
#include "core/defs/Define.h"
#include "screens/partner/roster/UI_PartnerPopup.layout.h"

// All officers of a country, owned or not: to raise, to fuse and to awaken.
class UI_PartnerPopup : public layout::UI_PartnerPopup {
public:
    int partnerNum = 1001;  // the selected one; he stays when the country changes

    Define::PartnerCountryType ShownCountry() const;
    Define::PartnerUIType ShownMenu() const;
    void RefreshUI() override;
    void OnTab();
    void SelectPartnerItem(int partnerID);
    void Celebrate();
    void AutoBatch();
    void OpenBatchPopup();

private:
    void Init() override;
    void MarkCountries();
    void ShowValues();
};
