#pragma once
#include "screens/equipment/presets/UI_PresetSlot.layout.h"

// A piece of equipment or a sworn brother of a loadout. 0 is an empty place.
class UI_PresetSlot : public layout::UI_PresetSlot {
public:
    enum class Holds { Equipment, Brother };
    int id = 0;

    void Show(Holds holds, int shownID, string_view caption);
};
