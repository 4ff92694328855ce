#pragma once
#include "core/defs/Items.h"
#include "screens/dormant/UI_PartnerSpace.layout.h"

// A decoration with a form for each country.
class PartnerSpaceItem : public layout::PartnerSpaceItem {
public:
    void ChangeCountryType(Define::PartnerCountryType country);  // None changes nothing
};

// A backdrop in the colours of a country.
class UI_PartnerSpace : public layout::UI_PartnerSpace {
public:
    Define::PartnerCountryType _nowPartnerCountryType = Define::PartnerCountryType::Wee;

    void SetPartnerCountryType(Define::PartnerCountryType country);

private:
    void Created() override;

    vector<Ref<PartnerSpaceItem>> partnerSpaceItems;
};
