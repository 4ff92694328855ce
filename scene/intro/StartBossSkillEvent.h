#pragma once

class Animator;
class FirstSceneSet;

// Hands the events of the boss's skills on to the intro.
class StartBossSkillEvent : public Component {
public:
    Ref<FirstSceneSet> _firstSceneSet;

    void Hear(Animator& skill);
    void SkillHit();
    void StartPartnerFade();
    void PartnerDestroy();
};
