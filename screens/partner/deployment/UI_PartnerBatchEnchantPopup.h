#pragma once
#include "screens/partner/PartnerScreens.h"
#include "screens/partner/deployment/UI_PartnerBatchEnchantPopup.layout.h"

// The stats of one country's troops, raised with its stones.
class UI_PartnerBatchEnchantPopup : public layout::UI_PartnerBatchEnchantPopup {
public:
    void SetUI(Define::PartnerCountryType country);
    void RefreshUI() override;

private:
    void Init() override;

    Define::PartnerCountryType _nowPartnerCountryType = Define::PartnerCountryType::Wee;
};

class UI_PartnerBatchEnchantItem : public layout::UI_PartnerBatchEnchantItem {
public:
    void SetStatUI(int statID);

private:
    void Created() override;
    void PushLevelUpButton();

    int _statID = 0;
    PartnerScreens::SaveCounter _saves;
};
