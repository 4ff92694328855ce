/*
 * Turns named events of a skill's animator into calls on the intro: the hit moves it to its Die
 * state, the other two go to PartnerBlink and PartnerOff. With no intro set, they do nothing.
 */
#include "scene/intro/StartBossSkillEvent.h"

#include "engine/motion/animator.h"
#include "scene/intro/FirstSceneSet.h"

COMPONENT(StartBossSkillEvent);

void StartBossSkillEvent::Hear(Animator& skill) {
    skill.OnEvent += {this, [this](string_view event, string_view) {
        // Event names other than these three are passed over.
        if (event == "SkillHit") SkillHit();
        else if (event == "StartPartnerFade") StartPartnerFade();
        else if (event == "PartnerDestroy") PartnerDestroy();
    }};
}

void StartBossSkillEvent::SkillHit() {
    if (_firstSceneSet) _firstSceneSet->ChangeState("Die");
}
void StartBossSkillEvent::StartPartnerFade() {
    if (_firstSceneSet) _firstSceneSet->PartnerBlink();
}
void StartBossSkillEvent::PartnerDestroy() {
    if (_firstSceneSet) _firstSceneSet->PartnerOff();
}
