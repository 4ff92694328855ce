#pragma once
#include "screens/shared/SaveCounter.h"
#include "screens/skill/UI_SkillPrayPanel.layout.h"

// The offering: spare copies of skills at their top level become points, and points strengthen all skills.
class UI_SkillPrayPanel : public layout::UI_SkillPrayPanel {
public:
    void RefreshPrayItem();
    void SetPraySkillUI(string grade);

private:
    void Created() override;
    void Enabled() override;
    void Offer();
    void FloatUp(int points);

    string _grade;
    SaveCounter appendSaveCount;
    bool _isOffering = false;  // the bar then moves, and does not jump
};
