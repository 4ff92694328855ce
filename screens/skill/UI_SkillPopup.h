#pragma once
#include "screens/skill/UI_SkillPopup.layout.h"

enum class SkillMenu { Active, Passive, Collection, Pray, None };

// The lord's skills. It keeps its tab and its selection from one showing to the next.
class UI_SkillPopup : public layout::UI_SkillPopup {
public:
    void SetOpenMenuNum(SkillMenu menu);   // another list opens at its first skill
    void SetOnlyOpenMenu(SkillMenu menu);  // before its first frame: it draws nothing
    void RefreshUI() override;

    void ChooseMenu();
    void RefusePray();
    void OpenSkillSpawnPopup();

private:
    void Created() override;
    bool ToggleSkillPrayMenuButton();  // whether the offering is open

    SkillMenu _skillMenu = SkillMenu::Active;
};
