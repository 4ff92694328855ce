#pragma once
#include "core/defs/Items.h"
#include "screens/partner/deployment/TroopBanner.layout.h"

// A country's troops with their stones: the way to their enhancement.
class TroopBanner : public layout::TroopBanner {
public:
    Define::PartnerCountryType country = Define::PartnerCountryType::None;

    void RefreshUI() override;
    void Open();

private:
    void Init() override;
};
