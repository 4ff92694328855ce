#pragma once
#include "battle/skills/SlottedSkill.h"

class Control;
class PlayerSkillElement;

// An active skill in its slot: when it may be cast, where its hit boxes go, and what their touch does.
class PlayerSkill : public SlottedSkill {
public:
    void StartSkill();                    // nothing happens unless all is right for it
    bool CheckAvailableUseSkill() const;  // by its lord's health: he can spare it, or none of a heal is wasted
    void StartCoolTime();
    void SpawnSkillElement();

private:
    Routine CoWaitSpawnSkill(int skillID);
    PlayerSkillElement* CreateElement(const Item& row, Control& at);
    void Touch(int skillID, Control& touched);
    void Harm(const Item& row, int level, Control& foe);
    void Bless(const Item& row, int level);
};
