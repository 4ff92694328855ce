#pragma once
#include "battle/actors/PartnerControl.layout.h"

class PartnerModel;

// An officer. He picks any monster, walks until it is within his range, and rests after each blow.
class PartnerControl : public layout::PartnerControl {
public:
    Ref<PartnerModel> partnerModel;
    bool isHelper = false;  // he spends the player's helper time

    // False for one without a row, or whom his lord does not own: he must not stay on the field.
    bool SetPartnerInfo(int partnerID, Control& lord);

    void KeepRank(Control& lord);  // as far behind him as he stands now, his figure stays

    // Nothing in the game calls these yet.
    bool SetHelperPartnerInfo(int partnerID, Control& lord);  // owned or not

private:
    bool SetUp(int partnerID, Control& lord);
    void AddEvent() override;
    Routine SpendHelperTime();
    Control* FindTarget() override;
    void Step() override;
    void Approach() override;
    void Wait() override;
    void OnAttackHandle() override;
    void OnAttackEndHandle() override;

    Ref<Control> _leader;  // whom his figure does not overtake
    float _rank = 0;       // his place from the leader's
};
