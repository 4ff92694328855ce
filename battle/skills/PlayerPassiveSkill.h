#pragma once
#include "battle/skills/SlottedSkill.h"

// A passive skill in its slot: buffs that last for good, or that a moment of the fight brings. Its cool time and its
// lasting buffs are the player's own, also in the opponent's slots.
class PlayerPassiveSkill : public SlottedSkill {
public:
    void Init(int skillNum);  // ready, and with the cool time that it keeps
    void StartCoolTime() { Cool(skillCoolTimer.time); }
    bool Answers(Item::SkillCheckTime moment) const;
    void RefreshSkill();  // its lasting buffs, at their present strength
    bool Trigger();       // one more stack of its buffs; false when it has all that it may have
    float CoolTimeCut() const;

private:
    vector<Chart::PlayerSkill::Effect> BuffsOf(LordStat& lord) const;
};
