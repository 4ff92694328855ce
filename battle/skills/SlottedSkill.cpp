#include "battle/skills/SlottedSkill.h"

#include "battle/stats/LordStat.h"

const SlottedSkill::Item* SlottedSkill::Row() const {
    if (SkillNum <= 0) return nullptr;
    return Chart::PlayerSkill->GetItem(SkillNum);
}

void SlottedSkill::StartCoolTime() {
    auto* row = Row();
    if (!row) return EndCoolTime();
    float factor = stat ? 1 - stat->SkillCoolTime : 1;
    Cool((factor > 0 ? factor : 0.01f) * row->CoolTime);
}

int SlottedSkill::Level() const { return stat->growth().SkillLevel(SkillNum); }
