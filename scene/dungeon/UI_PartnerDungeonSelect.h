#pragma once
#include "core/defs/Define.h"
#include "scene/dungeon/UI_PartnerDungeonSelect.layout.h"

// Each country's line-up for the country dungeon: five slots, and those who wait.
class UI_PartnerDungeonSelect : public layout::UI_PartnerDungeonSelect {
public:
    void Refresh(Define::PartnerCountryType country);
    void RefreshUI() override;
    void AddPartner(int partnerID);
    void RemovePartner(int partnerID);
    void AutoSetBatch();

private:
    Define::PartnerCountryType Country() const;
};
