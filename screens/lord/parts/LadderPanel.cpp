/*
 * Fills the panel's labels and its progress slider from numbers that the caller has already worked
 * out.
 */
#include "screens/lord/parts/LadderPanel.h"

COMPONENT(LadderPanel);

void LadderPanel::SetGrade(string name, string detail) {
    _levelText->text = std::move(name);
    _detailText->text = std::move(detail);
}

void LadderPanel::SetProgress(int nextGrade, int sum, int needed) {
    _stepText->text = Text("다음 등급 : {0}", nextGrade);
    // 30 of 40 gives 0.75; from 40 on it stays at 1, so a needed of 0 is never divided by when the
    // sum is 0 or more.
    _slider->value = sum < needed ? float(sum) / float(needed) : 1;
    _slider->text = Text("{0} / {1}", sum, needed);
}
