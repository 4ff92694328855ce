#pragma once
#include "scene/intro/FirstSceneSet.layout.h"

// An officer of the intro: a figure with nothing behind it.
class FirstScenePartnerControl : public layout::FirstScenePartnerControl {
public:
    void ShowPartner(int partnerID);
    void Charge(float toX, Vec2 target);  // and strikes from there until he is stopped
    Routine StartBlink();                 // reels under the storm, and falls

private:
    Routine Fight(float toX);
    Routine Strike();

    string _attackType;
    Vec2 _target;
    Routine _fighting;
};
