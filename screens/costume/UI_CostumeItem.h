#pragma once
#include "screens/costume/UI_CostumeItem.layout.h"
#include "screens/costume/Wardrobe.h"

// A costume of the list, with its level, its price or what opens it.
class UI_CostumeItem : public layout::UI_CostumeItem {
public:
    int costumeID = 0;

    void SetItem(const Wardrobe::Item& costume, bool isChosen);
    static string Condition(const Wardrobe::Item& costume);  // empty when it can be worn or bought
    static string LevelText(const Wardrobe::Item& costume);
};
