/*
 * Declares a popup that remembers its country and items that each remember their stat, so a later
 * refresh or press of the button needs no arguments.
 */
#pragma once
#include "core/defs/Items.h"
#include "screens/partner/PartnerScreens.h"
#include "screens/partner/deployment/UI_PartnerBatchEnchantPopup.layout.h"

// The stats of one country's troops, raised with its stones.
class UI_PartnerBatchEnchantPopup : public layout::UI_PartnerBatchEnchantPopup {
public:
    using UI_Base::SetUI;
    void SetUI(Define::PartnerCountryType country);
    void Refresh();

private:
    void Init() override;

    Define::PartnerCountryType _nowPartnerCountryType = Define::PartnerCountryType::Wee;
};

class UI_PartnerBatchEnchantItem : public layout::UI_PartnerBatchEnchantItem {
public:
    void SetStatUI(int statID);
    void PushLevelUpButton();

private:
    // Stays 0 until SetStatUI has run, which must come before the button is used.
    int _statID = 0;
    SaveCounter _saves{11};
};
