#pragma once
#include "core/defs/Items.h"
#include "scene/hud/skills/SkillSlots.layout.h"

class PlayerCountrySkill;
struct BuffIcon;

class UI_StagePassiveSkillSlot : public layout::UI_StagePassiveSkillSlot {
    void SetGradeImage(string_view grade) override;
};

// A country's skill: there once its partners bring it.
class CountrySkillSlot : public layout::CountrySkillSlot {
public:
    void Show(PlayerCountrySkill& skill, Define::PartnerCountryType country);
};

// A skill whose buffs lie on the lord, and how long the oldest still lasts.
class UI_StageBuffSkillSlot : public layout::UI_StageBuffSkillSlot {
public:
    void Show(const BuffIcon& buff);

private:
    void Update() override;

    double _start = 0;
    float _duration = 1;
};
