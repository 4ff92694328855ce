#pragma once
#include "core/defs/Items.h"
#include "core/ui/widgets/ToggleButton.h"
#include "scene/dungeon/UI_PartnerDungeonSelect.layout.h"

// Each country's line-up for the country dungeon: five slots, and those who wait.
class UI_PartnerDungeonSelect : public layout::UI_PartnerDungeonSelect {
public:
    void Refresh(Define::PartnerCountryType country);
    void SetNowMenuType(int index);
    void AddPartnerList(int partnerID);
    void RemovePartner(int partnerID);
    void AutoSetBatch();

private:
    void SetBatchPartnerUI();

    Define::PartnerCountryType _nowPartnerCountry = Define::PartnerCountryType::Wee;
};
