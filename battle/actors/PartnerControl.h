#pragma once
#include "battle/actors/PartnerControl.layout.h"
#include "tables/partners/Partner.h"

// An officer. He keeps his post behind his lord, and his range counts from the front, where the lord's own ends.
// He picks any foe within it, and rests after each blow.
class PartnerControl : public layout::PartnerControl {
public:
    void SetPartnerInfo(const Chart::Partner::Item& row, Control& lord);
    static void LineUp(vector<PartnerControl*> line);  // blades before spells before bows

private:
    void Wire() override;
    Control* FindTarget() override;
    void Step() override;
    void Strike() override;
    void EndAttack() override;
    void TakePost(float behind, float row);
    bool CanReach(const Control& foe) const;
    float PostX() const;

    Ref<Control> _lord;
    float _behind = 0;
};
