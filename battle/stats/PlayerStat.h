#pragma once
#include "battle/stats/LordStat.h"
#include "battle/stats/PlayerGrowth.h"

// The numbers of the player's lord. It answers Above::UpdateAllStat and RefreshCombat.
class PlayerStat : public LordStat {
public:
    static inline Ref<PlayerStat> current;  // none outside the stage scene

    PlayerStat();
    Growth& growth() override { return _growth; }
    void UpdateStat() override;
    std::optional<float> GetCounted(Define::StatType type);  // also while he waits behind the intro

private:
    PlayerGrowth _growth;
    bool _isCounted = false;
};
