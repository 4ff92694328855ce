#pragma once
#include "screens/lord/parts/LadderPanel.layout.h"

// A grade that the sum of a tab's levels earns, and the way to the next one.
class LadderPanel : public layout::LadderPanel {
public:
    void SetGrade(string name, string detail);
    void SetProgress(int nextGrade, int sum, int needed);  // after the highest comes itself
};
