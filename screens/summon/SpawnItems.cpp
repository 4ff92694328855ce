#include "screens/summon/SpawnItems.h"

COMPONENT(UI_PartnerSpawnItem);
COMPONENT(UI_EquipmentSpawnItem);
