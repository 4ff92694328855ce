#include "screens/shared/options/UI_DiceAbilOption.h"

#include "core/defs/Display.h"
#include "core/ui/widgets/UI_StatTextItem.h"
#include "core/util/NumberToString.h"
#include "screens/shared/options/OptionSet.h"
#include "screens/shared/options/UI_DiceEquipAndAbilOption.layout.h"

class UI_DiceEquipAndAbilOption : public layout::UI_DiceEquipAndAbilOption {};
COMPONENT(UI_DiceEquipAndAbilOption);
COMPONENT(UI_DiceAbilOption);

void UI_DiceAbilOption::SetOdds(const OptionOdds& odds) {
    _statLines.Fill(odds.stats, [](Label& line, auto& range) {
        line.text = Text("{0} ({1}~{2}%)", Define::StatStatTitle[range.stat], ToFixed(range.min * 100, 1),
                         ToFixed(range.max * 100, 1));
    });
    _gradeLines.Fill(odds.grades, [](auto& line, auto& grade) {
        line.SetNameUI(Define::GradeNameDict[grade.first]);
        line.nameText->color = Define::GradeNameColorDict[grade.first];
        line.SetValueText(ToFixed(grade.second, 2) + "%");
    });
}
