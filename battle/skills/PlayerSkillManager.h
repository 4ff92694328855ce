#pragma once
#include "battle/skills/SkillSet.h"

// A skill whose timed buffs lie on the lord.
struct BuffIcon {
    int skillID, count;
    double start;  // of the oldest stack, in Time::now
    float duration;
};

// The player's skills. They follow the levels and the slots of his record.
class PlayerSkillManager : public Singleton<PlayerSkillManager, SkillSet> {
public:
    Event<> OnChangeBuffs;

    void Attach(LordControl& owner) override;
    void SkillSlotChange(int slotNum);  // to another page; raises OnChangeSkill
    vector<BuffIcon> GetBuffIcons() const;

private:
    void StartStage() override;
    bool IsAutoSkill() const override;
    bool IsAutoPowerUp() const override;

    bool isFirstGameStart = true;
};
