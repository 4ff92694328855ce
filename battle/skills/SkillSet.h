#pragma once
#include <array>

#include "battle/skills/PlayerPassiveSkill.h"
#include "battle/skills/PlayerSkill.h"
#include "battle/skills/PowerUpSkill.h"

class Control;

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
    void StartAllSkill();         // the active ones begin to cool
    void AllCoolTimeFullSkill();  // the active ones are ready
    void StoptAllSkill();         // those that cool begin anew

    bool IsCheckEquipSkill(SkillCheckTime moment);                     // a passive one is ready for it
    PlayerPassiveSkill* GetPlayerPassiveSkill(SkillCheckTime moment);  // the last; one that is ready comes first
    static PlayerSkillElement* SpawnSkill(string_view skillName, const Control& createdControl);  // at his chest

    // Nothing in the game calls these yet.
    bool IsAlreadySkill(int skillID) const;  // in an active slot
    static void Remove(PlayerSkillElement& spawned);

protected:
    virtual void StartStage();
    virtual bool IsAutoSkill() const = 0;
    virtual bool IsAutoPowerUp() const = 0;
    void ResetPassiveCoolTime();

    Ref<LordStat> _stat;

private:
    void FixedStep() final;
    void Revive(bool& isRevived);
    void AllRemoveSkillCoolTime(float share);
};

// The opponent's skills: he casts and rages whenever he can.
class PVPPlayerSkillManager : public SkillSet {
    bool IsAutoSkill() const override { return true; }
    bool IsAutoPowerUp() const override { return true; }
};
