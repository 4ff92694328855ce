#pragma once
#include "screens/lord/UI_ThronePopup.layout.h"

// The lord's growth. It keeps its tab from one showing to the next; each tab grows its own.
class UI_ThronePopup : public layout::UI_ThronePopup {
public:
    ENUM(EnumThroneContents, Training, Abil, Horse, Office, Dice, Friendly, Brother, Pagi, Book, None);

    void OpenForceUI(int toggleNum) { OpenForceUI(EnumThroneContents(toggleNum)); }
    void OpenForceUI(EnumThroneContents content);  // as a touch does: a locked tab refuses
    void SetToggleContents();
    void RefreshUI() override { SetToggleContents(); }

    void ShowRankUpPopup();
    void Celebrate();

private:
    void Created() override;
    void Clear() override;
    void SetUserInfoText();
    void RefershCombatText();
    void CheckRankUp();
};
