#pragma once
#include "tables/skills/PlayerSkill.h"

class Control;
class PlayerSkillElement;

// A skill as its row alone tells it, without level or cool time. The fight casts through PlayerSkill instead.
class Skill {
public:
    using Item = Chart::PlayerSkill::Item;

    // Nothing in the game calls these yet.
    void SetSkillID(int skillID);
    int SkillID() const { return _skillID; }
    bool IsCheckCondition() const;  // its user is fighting
    void UseSkill(Control& owner);
    void StartAction();                                    // its object and its buffs
    PlayerSkillElement* SpawnSkill(Control& owner) const;  // a buff has none
    void EndAction() {}
    void SetSkillAction(const Item&, Control&) {}

private:
    int _skillID = 0;
    const Item* _skillItem = nullptr;
    Ref<Control> _control;
};
