#pragma once
#include "screens/lord/parts/RankBrowser.layout.h"

// Leafs through the ranks of office, horse or book. Its owner draws the one in focus: change=ChangeRankOption().
class RankBrowser : public layout::RankBrowser {
public:
    Event<> change;
    int focusRankNum = 0;

    void Browse(int first, int last, int focus);
    void PrevRankMove() { Move(-1); }
    void NextRankMove() { Move(1); }
    void ToggleArrowButtons(bool isOn);
    void SetName(string_view name, int rank);  // with the grade that the rank stands for, both in its colour
    void AddBonus(string_view name, string_view value);

private:
    void Move(int by);

    int _first = 0, _last = 0;
};
