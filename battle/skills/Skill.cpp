#include "battle/skills/Skill.h"

#include "battle/actors/Control.h"
#include "battle/skills/SkillSet.h"
#include "battle/stats/Buff.h"

void Skill::SetSkillID(int skillID) {
    _skillID = skillID;
    _skillItem = Chart::PlayerSkill->GetItem(skillID);
}

bool Skill::IsCheckCondition() const { return _control && _control->isEnableControl; }

void Skill::UseSkill(Control& owner) {
    LogDebug(Text("{0} 스킬 사용", _skillID));
    _control = &owner;
    if (_skillItem && _skillItem->OnAnimation) owner.PlayAnimation("skill");
    owner.attack->isUseSkill = true;
}

void Skill::StartAction() {
    if (!_skillItem || !_control) return;
    LogDebug("스킬 시전");
    SpawnSkill(*_control);
    for (auto [type, value] : _skillItem->GetBuffs(1)) _control->buff->AddBuff(type, value, _skillItem->BuffTime);
}

PlayerSkillElement* Skill::SpawnSkill(Control& owner) const {
    if (!_skillItem || Contains(_skillItem->SkillObject, "Buff")) return nullptr;
    return SkillSet::SpawnSkill(_skillItem->SkillObject, owner);
}
