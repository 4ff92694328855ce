#include "screens/shared/GoalList.h"

COMPONENT(GoalList);

void GoalList::Show(vector<Goal> goals, int tab) {
    if (std::exchange(_tab, tab) != tab) _scroll->box.scrolled = 0;
    GoalRow::Sort(goals);
    _rows.Fill(goals, [](GoalRow& row, const Goal& goal) { row.Show(goal); });
}
