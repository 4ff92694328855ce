#include "screens/shared/options/UI_OptionLine.h"

#include "core/defs/Display.h"
#include "core/util/StatText.h"
#include "screens/shared/options/OptionSet.h"

COMPONENT(UI_OptionLine);

void UI_OptionLine::SetUI(const OptionLine& line, int decimals) {
    bool isOpen = line.condition.empty(), isRolled = isOpen && !line.grade.empty();
    _cover->SetActive(!isOpen);
    _conditionText->text = line.condition;
    _gradeText->SetActive(isRolled);
    _lockImage->SetActive(isRolled);
    _valueText->SetActive(isRolled);
    object.box.tint = line.isLock ? Color::Hex(0xF0C878) : White;
    _statText->text = isRolled ? Define::StatStatTitle[line.stat] : isOpen ? "옵션 없음" : "";
    if (!isRolled) return;

    _gradeText->text = Define::GradeNameDict[line.grade];
    _gradeText->color = Define::UIGradeNameColorDict[line.grade];
    _valueText->text = "+" + Define::Util::GetStatValueString(line.stat, line.value, decimals);
    _lockImage->sprite = {line.isLock ? "sign-lock" : "sign-unlock"};
    _lockImage->color.a = line.isLock ? 1 : 0.45f;
}
