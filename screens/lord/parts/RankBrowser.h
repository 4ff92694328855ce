#pragma once
#include "screens/lord/parts/RankBrowser.layout.h"

// Leafs through the ranks of office, horse or book. Its owner draws the one in focus: change=ShowFocus().
class RankBrowser : public layout::RankBrowser {
public:
    Event<> change;
    int focusRankNum = 0;

    void Browse(int first, int last, int focus);
    void Move(int by);
    void SetName(string_view name);  // with the grade that the rank in focus stands for
    void AddBonus(string_view name, string_view value);

private:
    int _first = 0, _last = 0;
};
