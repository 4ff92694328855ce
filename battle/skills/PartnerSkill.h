#pragma once
#include "core/util/Timer.h"
#include "tables/partners/PartnerSkill.h"

class Control;

// An officer's buffs for himself, the lord, his whole side or all monsters, also for those who come while they last.
// The fight gives no officer a row and starts none; without a row nothing happens.
class PartnerSkill : public Component {
public:
    using Item = Chart::PartnerSkill::Item;

    std::optional<Item> partnerSkillData;

    // Nothing in the game calls these yet.
    void InitSkillNum(int partnerNum);
    void ResetSkill();  // its timers take their lengths from the row
    void StartSkill();
    void StartSkillDurationTime();  // EndSkill() follows, unless the skill is passive
    void EndSkill();
    void CheckOnAttack(Control&) {}
    void CheckOnCriticalAttack(Control&) {}
    void CheckSkillCoolTime() {}

private:
    struct Effect {
        string buffName;
        float value;
    };
    vector<Effect> Effects() const;  // those that can reach its target
    void AddSpawnBuff(Control& control) const;

    int _partnerNum = 0;
    Scheduler::TimerBuffer _timerBuffer{0}, _durationTimerBuffer{0};
};

class PartnerSkillManager : public Singleton<PartnerSkillManager> {};
