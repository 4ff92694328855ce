/*
 * Keeps a focus inside a range of ranks and leaves the drawing to its owner. Each move clamps the
 * focus, dims the arrow that has nowhere to go, empties the bonus lines and then raises change,
 * whose handler can fill in the name and the bonuses of focusRankNum.
 */
#include "screens/lord/parts/RankBrowser.h"

#include "core/defs/Display.h"
#include "core/ui/widgets/UI_StatTextItem.h"
#include "screens/lord/growth/LordGrowth.h"

COMPONENT(RankBrowser);

void RankBrowser::Browse(int first, int last, int focus) {
    _first = first;
    // An empty range such as 1 to 0 becomes 1 to 1, because std::clamp needs a lower bound that is
    // not above the upper one.
    _last = std::max(first, last);
    focusRankNum = focus;
    Dress();
    // A step of 0 clamps the given focus and has it drawn for the first time.
    Move(0);
}

void RankBrowser::Move(int by) {
    focusRankNum = std::clamp(focusRankNum + by, _first, _last);
    _leftButton->object.alpha = focusRankNum > _first ? 1 : 0.4f;
    _rightButton->object.alpha = focusRankNum < _last ? 1 : 0.4f;
    // This has to come before change: AddBonus only appends, and clearing later would wipe the
    // lines that the handler has just added.
    _bonusLines.Clear();
    change();
}

void RankBrowser::ToggleArrowButtons(bool isOn) {
    _leftButton->SetActive(isOn);
    _rightButton->SetActive(isOn);
}

void RankBrowser::SetName(string_view name, int rank) {
    _nameText->text = name;
    _subText->text = LordGrowth::GradeNameOfRank(rank);
    _nameText->color = _subText->color = Define::GradeNameColorDict[LordGrowth::GradeOfRank(rank)];
}

void RankBrowser::AddBonus(string_view name, string_view value) {
    auto& line = _bonusLines.Add();
    line.SetNameUI(name);
    line.SetValueText(Text("<#00ff00>{0}", value));
}
