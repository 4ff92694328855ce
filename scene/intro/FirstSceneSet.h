#pragma once
#include "scene/intro/FirstSceneSet.layout.h"

class Animator;

// The battle that a new player watches before his first stage: a lord at the height of his power loses his officers
// and his life. It is a play on the battlefield; no record and no stat has a part in it.
class FirstSceneSet : public layout::FirstSceneSet {
public:
    static bool IsDue();
    Routine Play();  // until the lord lies dead

private:
    void Dress();
    Routine RideUp();
    Routine CommandPartners();
    Routine DestroyPartners();
    Routine Charge();
    Routine AttackLoop();
    Routine CastCountrySkills();
    Routine Die();

    Routine BossCasts();                              // until his blow leaves
    Routine Cue(Ref<Animator> effect, string event);  // until its clip tells that event
    void HitBoss(float shake, float seconds);
    void Look(float aheadOfLord, float size, float seconds, Ease ease = Ease::InOutQuad);
    void Flash(Color color, float seconds);
    void Update() override;
    Vec2 LordsPlace() const;
    Vec2 BossChest() const;

    float _ahead = 0;  // of the lord, where the camera looks
    bool _isCued = false;
};
