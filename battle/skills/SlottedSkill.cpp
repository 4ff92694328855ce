#include "battle/skills/SlottedSkill.h"

#include "battle/stats/LordStat.h"

const SlottedSkill::Item* SlottedSkill::skillChartItem() const {
    if (SkillNum <= 0) return nullptr;
    return Chart::PlayerSkill->GetItem(SkillNum);
}

float SlottedSkill::CoolTimeFor(const LordStat* lord) const {
    auto* row = skillChartItem();
    float factor = lord ? 1 - lord->SkillCoolTime : 1;
    return row ? (factor > 0 ? factor : 0.01f) * row->CoolTime : 0;
}
