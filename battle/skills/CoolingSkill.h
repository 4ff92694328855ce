#pragma once
#include "core/util/Timer.h"

// A slot whose skill must cool down between its uses.
class CoolingSkill : public Owner {
public:
    int SkillSlotNum = 0;
    Scheduler::TimerBuffer skillCoolTimer{0};
    Event<int, const Scheduler::TimerBuffer&>
        OnChangeTimerBuffer;  // in every frame while it cools, and when it is ready

    bool IsWait() const { return skillCoolTimer.isRunningTimer; }
    float Remaining() const { return IsWait() ? std::max(skillCoolTimer.time - skillCoolTimer.timer, 0.f) : 0; }
    float RemainingShare() const { return Remaining() > 0 ? Remaining() / skillCoolTimer.time : 0; }

    void RemoveCoolTime(float share);                     // of its whole length
    void ResetSkillTimer() { skillCoolTimer.timer = 0; }  // a running cool time begins anew
    void EndCoolTimeFromStageStart();                     // ready at once

protected:
    void Cool(float seconds);  // from the beginning

private:
    void Tell() { OnChangeTimerBuffer(SkillSlotNum, skillCoolTimer); }
};
