#pragma once
#include "screens/equipment/runes/UI_RunePanel.layout.h"
#include "screens/shared/SaveCounter.h"

class Particles;

// The runes, in tiers that the awakening of unique items opens. The details of the chosen one slide in below them.
class UI_RunePanel : public layout::UI_RunePanel {
public:
    void RefreshRuneItems();
    void SelectSkillItem(int statID);
    void LevelUpRune();
    void MoveToOnPosition();  // not while it slides

    // Nothing in the game calls these yet.
    void MoveToOffPosition();
    void CreateRune() {}

private:
    static constexpr int SoleSaveCount = 5;  // level-ups for a save
    static constexpr Vec3 onPosition{0, 0, 0}, offPosition{0, -220, 0};
    static constexpr float transitionDuration = 0.12f;

    void Created() override { _skillDetailObj->position = offPosition; }
    void SetDetailSkill();
    void SlideTo(Vec3 position);

    Ref<Particles> _runeLevelUpFx;  // on the chosen rune
    int _nowSelectStatID = 0;
    SaveCounter _appendSoleLevelUpCount{SoleSaveCount};
    Routine _slide;
};
