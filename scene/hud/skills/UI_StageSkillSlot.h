#pragma once
#include "scene/hud/skills/UI_StageSkillSlot.layout.h"

class SlottedSkill;

// A place of the skill page: locked by rank, empty, or a skill with its cool time.
class UI_StageSkillSlot : public layout::UI_StageSkillSlot {
public:
    void SetSkillImage(SlottedSkill& skill, int neededRank);

private:
    virtual void SetGradeImage(string_view) {}  // only a passive skill shows its grade; empty: there is no skill
};
