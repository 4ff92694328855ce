#pragma once
#include "core/defs/Items.h"
#include "screens/partner/brothers/UI_BrotherDetail.layout.h"

// The lord's tab of sworn brothers: one under contract for each country, and the officers who could be.
class UI_BrotherDetail : public layout::UI_BrotherDetail {
public:
    void RefreshUI() override;
    void SelectNum(int partnerID, int country);  // without a brother, the country's list
    void OpenPartnerAbilPanel(int partnerID);
    void CloseAbilPanel();
    void OpenBrotherLevelPopup();
    void OpenDetailBoard();

private:
    void Enabled() override;
    Define::PartnerCountryType ShownCountry() const;
    void SetTotalBrotherLevelPanel();
};
