#pragma once
#include <array>

#include "battle/skills/CoolingSkill.h"
#include "core/defs/Items.h"

// The skill that the partners of one country lend the lord. Its slot is the country's number.
class PlayerCountrySkill : public CoolingSkill {
public:
    bool IsOn = false;
    bool IsSpawning = false;        // its effect is on the field
    double preUseTime = -INFINITY;  // its last attempt

    void StartCoolTime();
    void EndCoolTime();  // it waits for a new one
    bool HasCoolTimeBegun() const { return _hasBegun; }
    void StartSkill();  // nothing happens when there is nobody to strike

private:
    bool _hasBegun = false;
};

// The four countries' skills. They fire by themselves, one at a time.
class PlayerCountrySkillManager : public Singleton<PlayerCountrySkillManager> {
public:
    std::array<PlayerCountrySkill, 4> playerSkills;
    Event<> OnChange;  // which are on

    PlayerCountrySkillManager();
    void Attach();
    void CheckCountrySkillManager();  // one that comes on for the first time in a stage must cool down first
    static bool IsSkillOn(Define::PartnerCountryType partnerCountry);
    bool IsPossibleSkillSpawn() const;

    // Nothing in the game calls these yet.
    void AddCountrySkillCount(Define::PartnerCountryType) {}

private:
    void FixedStep() override;
    void ResetCountrySkill();

    float _coolTime = 0;  // the least between two attempts of one skill
};
