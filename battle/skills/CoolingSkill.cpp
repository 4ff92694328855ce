/*
 * Runs a slot's cool time on the shared timer and tells listeners how it stands.
 */
#include "battle/skills/CoolingSkill.h"

void CoolingSkill::Cool(float seconds) {
    skillCoolTimer.time = seconds;
    Scheduler::Timer::instance->TimerStart(skillCoolTimer, {this, &CoolingSkill::Tell}, {this, &CoolingSkill::Tell});
}

void CoolingSkill::RemoveCoolTime(float share) {
    // With a length of 10 seconds, a share of 0.2 moves the timer 2 seconds ahead.
    if (IsWait()) skillCoolTimer.timer += share * skillCoolTimer.time;
}

void CoolingSkill::EndCoolTimeFromStageStart() {
    Scheduler::Timer::instance->TimerStop(skillCoolTimer);
    skillCoolTimer.timer = skillCoolTimer.time;
    Tell();
}
