#pragma once
#include "screens/partner/brothers/UI_BrotherChangePopup.layout.h"

// Moves the options of a full bond to another officer.
class UI_BrotherChangePopup : public layout::UI_BrotherChangePopup {
public:
    Action<> Moved;

    void SetItem(const vector<int>& candidates, int sourceID);
    void Choose(int targetID);
    Routine OpenChangePopup();
};
