#pragma once
#include "battle/skills/CoolingSkill.h"
#include "tables/skills/PlayerSkill.h"

class LordStat;
class LordControl;

// A slot of a lord's skill page, active or passive.
class SlottedSkill : public CoolingSkill {
public:
    using Item = Chart::PlayerSkill::Item;

    int SkillNum = 0;  // 0: empty
    Ref<LordControl> owner;
    Ref<LordStat> stat;  // his

    const Item* skillChartItem() const;

protected:
    float CoolTimeFor(const LordStat* lord) const;  // 0 for an empty slot
};
