#pragma once
#include "battle/opponent/PVPPlayerControl.layout.h"
#include "battle/opponent/PVPPlayerStat.h"

class PartnerControl;

// The player's shadow, with the shadows of his partners. He casts and rages whenever he can, and never recovers.
class PVPPlayerControl : public layout::PVPPlayerControl {
public:
    void BringPartners();     // behind where he stands
    vector<Control*> Side();  // he, then they

private:
    void Wire() override;

    vector<Ref<PartnerControl>> _partners;
};
