#include "core/ui/widgets/UI_StatTextItem.h"

#include "core/defs/Display.h"
#include "core/util/StatText.h"

COMPONENT(UI_StatTextItem);

void UI_StatTextItem::SetStat(Define::StatType statType, double abilValue) {
    if (statType == Define::StatType::None) return;
    SetNameUI(Define::StatStatTitle[statType]);
    SetValueText(Define::Util::GetStatValueString(statType, abilValue));
}
