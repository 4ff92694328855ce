#pragma once
#include "core/defs/Items.h"

// One loadout, as the presets file holds it.
ROW(PresetData,
    int PresetNum = 0;
    Map<Define::EnumEquipmentType, int> EquipmentData = {};
    Map<Define::PartnerCountryType, int> BrotherData = {};
    int SkillSlot = 0;
    int DiceSlot = 0;
    int PagiSlot = 0;
    int CostumeSlot = 0;
);
