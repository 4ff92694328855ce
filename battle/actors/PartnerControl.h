#pragma once
#include "battle/actors/PartnerControl.layout.h"
#include "tables/partners/Partner.h"

// An officer beside the lord. He picks any monster, and rests after each blow.
class PartnerControl : public layout::PartnerControl {
public:
    void SetPartnerInfo(const Chart::Partner::Item& row);

private:
    Control* FindTarget() override;
    void Strike() override;
    void EndAttack() override;
};
