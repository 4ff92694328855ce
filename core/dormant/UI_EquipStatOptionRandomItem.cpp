#include "core/dormant/UI_EquipStatOptionRandomItem.h"

COMPONENT(UI_EquipStatOptionRandomItem);
