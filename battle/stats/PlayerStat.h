#pragma once
#include "battle/stats/LordStat.h"
#include "battle/stats/PlayerGrowth.h"

// The numbers of the player's lord.
class PlayerStat : public LordStat {
public:
    // None outside the stage scene. He is counted first if he has grown, or waits behind the intro.
    static PlayerStat* Current();

    PlayerStat();
    Growth& growth() override { return _growth; }
    void UpdateStat() override;

private:
    static inline Ref<PlayerStat> _current;
    PlayerGrowth _growth;
    bool _isCounted = false;
};
