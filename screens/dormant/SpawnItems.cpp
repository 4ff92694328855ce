/*
 * Makes two summon offers usable as components, without behaviour here.
 */
#include "screens/dormant/SpawnItems.h"

COMPONENT(UI_PartnerSpawnItem);
COMPONENT(UI_EquipmentSpawnItem);
