#pragma once
#include "scene/dormant/UI_FlagChangeMarkItem.layout.h"

// One mark of the emblem, for a grid of them.
class UI_FlagChangeMarkItem : public layout::UI_FlagChangeMarkItem {
public:
    Action<int> _markButtonAction;

    void SetMarkNum(int num);
    void OnButton() { _markButtonAction(_markNum); }

private:
    int _markNum = 0;
};
