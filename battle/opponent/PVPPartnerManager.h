#pragma once
#include "battle/actors/PartnerSide.h"

// The officers of the opponent, who stands in EnemyManager. They go for the player's lord alone.
class PVPPartnerManager : public Singleton<PVPPartnerManager, PartnerSide> {
public:
    PVPPartnerManager();
    Vec2 GetPosition(int batchNum) const override { return PositionIn(spawnPVPPositions, batchNum); }

    using PartnerSide::RemovePartner;

    // Nothing in the game calls these yet.
    void ResetPosition();  // as if their lord stood at the origin
    void RemovePartner(Control&) {}
    void SpawnPartner(int /*partnerNum*/) {}
    void SetPartnerStat(Control&) {}

private:
    Control* Lord() const override;
    LineUp Deployed() const override;
};
