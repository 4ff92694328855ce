#include "core/ui/widgets/UI_EquipStatOptionRandomItem.h"

COMPONENT(UI_EquipStatOptionRandomItem);
