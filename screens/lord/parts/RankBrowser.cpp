#include "screens/lord/parts/RankBrowser.h"

#include "core/defs/Display.h"
#include "core/ui/widgets/UI_StatTextItem.h"
#include "screens/lord/growth/LordGrowth.h"

COMPONENT(RankBrowser);

void RankBrowser::Browse(int first, int last, int focus) {
    _first = first;
    _last = std::max(first, last);
    focusRankNum = focus;
    Dress();
    Move(0);
}

void RankBrowser::Move(int by) {
    focusRankNum = std::clamp(focusRankNum + by, _first, _last);
    _leftButton->SetActive(focusRankNum > _first);
    _rightButton->SetActive(focusRankNum < _last);
    _bonusLines.Clear();
    change();
}

void RankBrowser::SetName(string_view name) {
    _nameText->text = name;
    _subText->text = LordGrowth::GradeNameOfRank(focusRankNum);
    _subText->color = Define::UIGradeNameColorDict[LordGrowth::GradeOfRank(focusRankNum)];
}

void RankBrowser::AddBonus(string_view name, string_view value) {
    auto& line = _bonusLines.Add();
    line.SetNameUI(name);
    line.SetValueText(Text("<#8FE8A8>{0}", value));
}
