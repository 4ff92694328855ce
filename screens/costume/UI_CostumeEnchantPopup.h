#pragma once
#include "screens/costume/UI_CostumeEnchantPopup.layout.h"

// Levels a costume: one attempt, or one a second until the first success.
class UI_CostumeEnchantPopup : public layout::UI_CostumeEnchantPopup {
public:
    void RefreshUI() override;
    void ClosePopupUI() override;  // stops the automatic attempts first
    void ToggleLuckyButton();
    Routine ShowLevelUpPopup();
    void StopAutoEnchant() { isStartAutoEnchant = false; }  // it ends after its pause

private:
    bool LevelUp(bool isAutomatic);  // one attempt; whether it was made and has failed
    void ShowRunning(bool isRunning);
    Routine CoStartAutoLevelUp();

    Routine _auto;
    bool isStartAutoEnchant = false;
};
