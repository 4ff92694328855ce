#pragma once
#include "core/defs/Items.h"
#include "screens/partner/brothers/UI_BrotherLevelPopup.layout.h"

// What the total bond level of a country gives, stage by stage.
class UI_BrotherLevelPopup : public layout::UI_BrotherLevelPopup {
public:
    void SetCountry(Define::PartnerCountryType country);
};
