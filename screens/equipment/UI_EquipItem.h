#pragma once
#include "screens/equipment/UI_EquipItem.layout.h"

// A piece of equipment as the player has it: level, awakening, spare copies. Shaded while he has none.
class UI_EquipItem : public layout::UI_EquipItem {
public:
    int itemID = 0;

    void SetItem(int id);
    void ShowCopies(int needed);  // its spare ones, against those that something takes
    void SetSoleLevelText();      // what it adds to the rune points, in place of its level
    void ToggleSeletectImage(bool isSelected) { _selectedImage->SetActive(isSelected); }
};
