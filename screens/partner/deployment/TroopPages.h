#pragma once
#include "screens/partner/deployment/TroopPages.layout.h"

// What the deployed officers give: one page of their effects, one of the abilities that their score opens.
class TroopPages : public layout::TroopPages {
public:
    void RefreshUI() override;
    void SetBatchContent(bool toAbilities);

private:
    void SetDetailUI();
    void SetCostUI();

    bool _showsAbilities = false;
};
