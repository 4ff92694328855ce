#pragma once
#include "screens/shared/GoalList.layout.h"
#include "screens/shared/GoalRow.h"

// A page of goals, those that can be claimed first.
class GoalList : public layout::GoalList {
public:
    void Show(vector<Goal> goals, int tab = 0);  // another tab's begin at the top

private:
    int _tab = 0;
};
