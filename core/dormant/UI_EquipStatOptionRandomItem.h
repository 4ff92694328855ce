#pragma once
#include "core/dormant/UI_EquipStatOptionRandomItem.layout.h"

// One row of a list of option odds.
class UI_EquipStatOptionRandomItem : public layout::UI_EquipStatOptionRandomItem {
public:
    void SetText(string_view text) { _text->text = text; }
};
