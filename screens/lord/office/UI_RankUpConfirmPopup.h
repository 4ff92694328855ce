#pragma once
#include "screens/lord/office/UI_RankUpConfirmPopup.layout.h"

// Holds each rank stat against what the next rank asks, and promotes.
class UI_RankUpConfirmPopup : public layout::UI_RankUpConfirmPopup {
public:
    void ShowPopup() { SetRankUI(); }
    void LevelUp();

private:
    void SetRankUI();
};
