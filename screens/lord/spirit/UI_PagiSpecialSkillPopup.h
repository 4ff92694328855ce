#pragma once
#include "screens/lord/spirit/UI_PagiSpecialSkillPopup.layout.h"

// All spirit skills, to choose one for a socket.
class UI_PagiSpecialSkillPopup : public layout::UI_PagiSpecialSkillPopup {
public:
    void SetNowSelectSkillSlot(int slotNum);
    void RefreshUI() override;

private:
    void Init() override;

    int SelectSkillSlot = 1;
};
