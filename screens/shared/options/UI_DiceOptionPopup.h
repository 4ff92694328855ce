#pragma once
#include "core/defs/Stats.h"
#include "screens/shared/options/UI_DiceOptionPopup.layout.h"

class UI_OptionRoller;

// Asks at what automatic rolls are to stop, and then rolls until that comes, the dice run out or it is closed.
class UI_DiceOptionPopup : public layout::UI_DiceOptionPopup {
public:
    using UI_Base::SetUI;
    void SetUI(UI_OptionRoller& roller);
    void StarChangeToggleOption();
    void ToggleOnValueChange(int index);
    void ResetOption();
    void AutoSpawn();
    void AutoEnd() { ClosePopupUI(); }  // the rolls end with the window

private:
    void SetDiceOption();
    Routine CoSpawnDice();
    void StopAuto(double diceUsed);

    Ref<UI_OptionRoller> _roller;
    vector<Define::StatType> _stats;
};
