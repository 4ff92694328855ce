#pragma once
#include "screens/skill/UI_SkillPrayPanel.layout.h"

// The offering: spare copies of skills at their top level become points, and points strengthen all skills.
class UI_SkillPrayPanel : public layout::UI_SkillPrayPanel {
public:
    void RefreshUI() override;
    void Choose(string grade);

private:
    void Created() override;
    void Enabled() override;
    void Offer();
    void FloatUp(int points);

    string _grade;
    int appendSaveCount = 0;  // offerings since its last save
};
