#pragma once
#include "core/defs/Stats.h"
#include "core/ui/widgets/UI_StatTextItem.layout.h"

// A name on the left, its value on the right.
class UI_StatTextItem : public layout::UI_StatTextItem {
public:
    void SetNameUI(string_view name) { nameText->text = name; }
    void SetValueText(string_view value) { valueText->text = value; }
    void SetStat(Define::StatType statType, double abilValue);  // None changes nothing
};
