#pragma once
#include "screens/dormant/UI_TreasureDetail.layout.h"

// The row of a treasure. Its hold pays and changes nothing.
class UI_TreasureItem : public layout::UI_TreasureItem {
public:
    void SetUI(int treasureID);
    void RefreshUI() { SetUI(_treasureID); }
    bool IsCheckOkLevelUp() const { return true; }
    int GetNeedCount() const { return 1; }
    void PushLevelUpButton();
    void PointUP() { _isButtonClicked = false; }

private:
    Routine CoPushLevelUp();

    int _treasureID = 0;
    bool _isButtonClicked = false;
    Routine _hold;
};

// Draws ten treasures and shows them. It makes no rows of its own.
class UI_TreasureDetail : public layout::UI_TreasureDetail {
public:
    void RefreshUI() override;
    void CreateItems() {}
    void SpawnTreasure();

private:
    void Init() override { RefreshUI(); }
};
