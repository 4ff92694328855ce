#pragma once
#include "screens/dormant/SpawnItems.layout.h"

// Two offers of a summon. Who shows it says what they do.
class UI_PartnerSpawnItem : public layout::UI_PartnerSpawnItem {
public:
    Action<> On11Button, On35Button;
};

class UI_EquipmentSpawnItem : public Component {};
