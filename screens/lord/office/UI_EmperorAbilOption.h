#pragma once
#include "screens/lord/office/UI_EmperorAbilOption.layout.h"

// All grades of an emperor: those passed, the one in force, and those ahead.
class UI_EmperorAbilOption : public layout::UI_EmperorAbilOption {
public:
    void SetEquipAbilOptionUI();
};
