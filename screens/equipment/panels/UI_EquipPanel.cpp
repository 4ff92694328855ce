#include "screens/equipment/panels/UI_EquipPanel.h"

COMPONENT(UI_EquipPanel);
