#pragma once
#include "battle/opponent/PVPPlayerControl.layout.h"
#include "battle/opponent/UserPVPData.h"
#include "battle/stats/LordStat.h"

class PartnerControl;

class PVPPlayerStat : public LordStat {
public:
    UserPVPData snapshot;
    Growth& growth() override { return snapshot; }
};

// The player's shadow, with the shadows of his partners. He casts and rages whenever he can, and never recovers.
class PVPPlayerControl : public layout::PVPPlayerControl {
public:
    void StartStage() override;  // takes the snapshot
    void BringPartners();        // behind where he stands
    vector<Control*> Side();     // he, then they

private:
    void Wire() override;

    vector<Ref<PartnerControl>> _partners;
};
