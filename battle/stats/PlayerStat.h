#pragma once
#include "battle/stats/LordStat.h"
#include "battle/stats/PlayerGrowth.h"

// The numbers of the player's lord. It answers Above::UpdateAllStat, RefreshCombat and GetLordStat.
class PlayerStat : public LordStat {
public:
    static inline Ref<PlayerStat> current;  // none outside the stage scene

    PlayerStat();
    Growth& growth() override { return _growth; }
    void UpdateStat() override;

private:
    PlayerGrowth _growth;
    bool _isCounted = false;
};
