#pragma once
#include "screens/equipment/runes/UI_RunePanel.layout.h"

class Particles;

// The runes, in tiers that the awakening of unique items opens, and the level-up of the chosen one.
class UI_RunePanel : public layout::UI_RunePanel {
public:
    void RefreshUI() override;
    void SelectSkillItem(int statID);

private:
    static constexpr int SoleSaveCount = 5;  // level-ups for a save

    void Created() override;
    void SetDetailSkill();
    void LevelUpRune();

    Ref<Particles> _runeLevelUpFx;  // on the chosen rune
    int _nowSelectStatID = 0;
    int _appendSoleLevelUpCount = 0;
};
