#pragma once
#include "scene/dungeon/UI_DungeonSweepPopup.layout.h"

struct DungeonKind;

// Asks how many keys to spend without a fight.
class UI_DungeonSweepPopup : public layout::UI_DungeonSweepPopup {
public:
    void SetSweepPanel(const DungeonKind& kind);
    void SetCount(int count);
    void AddCount(int more) { SetCount(_sweepCount + more); }
    void OnSweepMax();
    void OnSweepButton();

private:
    const DungeonKind* _kind = nullptr;
    int _sweepCount = 1;
};
