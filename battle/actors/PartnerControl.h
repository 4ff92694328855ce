#pragma once
#include "battle/actors/PartnerControl.layout.h"

class PartnerModel;

// An officer. He picks any monster, walks until it is within his range, and rests after each blow.
class PartnerControl : public layout::PartnerControl {
public:
    Ref<PartnerModel> partnerModel;
    bool isHelper = false;  // he spends the player's helper time

    // False for one without a row, or of the player's side and not owned: he must not stay on the field.
    bool SetPartnerInfo(int partnerID, Control& lord);
    bool SetHelperPartnerInfo(int partnerID, Control& lord);  // owned or not

private:
    bool SetUp(int partnerID, Control& lord);
    void AddEvent() override;
    Routine SpendHelperTime();
    Control* FindTarget() override;
    void OnAttackHandle() override;
    void OnAttackEndHandle() override;
};
