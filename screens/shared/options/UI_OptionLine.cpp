#include "screens/shared/options/UI_OptionLine.h"

#include "core/defs/Display.h"
#include "core/util/NumberToString.h"
#include "core/util/StatText.h"
#include "screens/shared/options/OptionSet.h"

COMPONENT(UI_OptionLine);

void UI_OptionLine::SetUI(const OptionLine& line, bool isDie) {
    bool isOpen = line.condition.empty(), isRolled = isOpen && !line.grade.empty();
    _cover->SetActive(!isOpen);
    _conditionText->text = line.condition;
    lockPanel->SetActive(isRolled && line.isLock);
    _lockPanelText->text = isDie ? "슬롯 잠금" : "";
    _gradeText->SetActive(isRolled);
    _openImage->SetActive(isRolled && !line.isLock);
    _emptyText->SetActive(isOpen && !isRolled);
    _statText->text.clear();
    if (!isRolled) return;
    _gradeText->text = Define::GradeNameDict[line.grade];
    _gradeText->color = Define::GradeNameColorDict[line.grade];
    string value = isDie ? Text("+ {0}%", ToFixed(line.value * 100, 1))
                         : Define::Util::GetStatValueString(line.stat, line.value, 2);
    _statText->text = Text("{0} <#1D6152>{1}", Define::StatStatTitle[line.stat], value);
}
