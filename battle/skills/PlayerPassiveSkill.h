#pragma once
#include "battle/skills/SlottedSkill.h"

// A passive skill in its slot: buffs that last for good, or that a moment of the fight brings.
class PlayerPassiveSkill : public SlottedSkill {
public:
    bool Answers(Item::SkillCheckTime moment) const;
    void RefreshSkill();  // its lasting buffs, at their present strength
    bool Trigger();       // one more stack of its buffs; false when it has all that it may have
    float CoolTimeCut() const;

private:
    vector<Chart::PlayerSkill::Effect> Buffs(const Item& row) const;
};
