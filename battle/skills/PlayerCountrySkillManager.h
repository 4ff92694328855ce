#pragma once
#include <array>

#include "battle/skills/CoolingSkill.h"

class PlayerSkillElement;

// The skill that the partners of one country lend the lord. Its slot is the country's number.
class PlayerCountrySkill : public CoolingSkill {
public:
    bool IsOn = false;
    double preUseTime = -INFINITY;  // its last attempt

    void StartCoolTime();
    PlayerSkillElement* StartSkill();  // none when there is nobody to strike
};

// The four countries' skills. They fire by themselves, one at a time.
class PlayerCountrySkillManager : public Singleton<PlayerCountrySkillManager> {
public:
    std::array<PlayerCountrySkill, 4> playerSkills;
    Event<> OnChange;  // which are on

    PlayerCountrySkillManager();
    void Attach();
    void CheckCountrySkillManager();  // one that has come on must cool down first

private:
    void FixedStep() override;
    void ResetCountrySkill();

    Ref<PlayerSkillElement> _skillElement;
    float _coolTime = 0;  // the least between two attempts of one skill
};
