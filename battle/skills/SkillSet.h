#pragma once
#include <array>

#include "battle/skills/PlayerPassiveSkill.h"
#include "battle/skills/PlayerSkill.h"
#include "battle/skills/PowerUpSkill.h"

// All skills of one lord: the page that his growth names, and his power-up.
class SkillSet : public Component {
public:
    using SkillCheckTime = PlayerSkill::Item::SkillCheckTime;
    static constexpr int SlotCount = 4;

    std::array<PlayerSkill, SlotCount> playerSkills;
    std::array<PlayerPassiveSkill, SlotCount> playerPassive;
    PowerUpSkill powerUpSkill;
    Event<> OnChangeSkill;  // a slot holds another

    SkillSet();
    virtual void Attach(LordControl& owner);

    // After the page has changed. A new active skill must cool down first; a passive one that left takes its buffs.
    void SetPlayerActiveSkill();
    void SetPlayerPassiveSkill();
    void RefreshPassiveBuff();  // after a level has changed
    void RemovePassiveBuff(int skillID);
    void AllRemoveSkillBuff();

    void StartSkill(int slotNum) { playerSkills.at(slotNum).StartSkill(); }
    void AddBuffPassiveSkillByCheckTime(SkillCheckTime moment);

protected:
    virtual void StartStage();
    virtual bool IsAutoSkill() const { return true; }
    virtual bool IsAutoPowerUp() const { return true; }
    void ResetPassiveCoolTime();

    Ref<LordStat> _stat;

private:
    void FixedStep() final;
    void Revive(bool& isRevived);
    void AllRemoveSkillCoolTime(float share);
};
