#pragma once
#include "screens/costume/UI_CostumeUpgradePopup.layout.h"

// Awakens a costume of the last level, up to three stars.
class UI_CostumeUpgradePopup : public layout::UI_CostumeUpgradePopup {
public:
    void RefreshUI() override;
    Routine OnUpgrade();
};
