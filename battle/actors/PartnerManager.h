#pragma once
#include "battle/actors/PartnerSide.h"
#include "core/defs/Items.h"

// The player's officers.
class PartnerManager : public Singleton<PartnerManager, PartnerSide> {
public:
    Ref<Object> HelpPartnerObj;  // a helper that somebody has put on the field

    void StartSpawnAllPartner() override;
    void StartSpawnDungeonPartner(Define::PartnerCountryType country);
    void StartSpawnPVPPartner();     // those of the snapshot
    void StartSpawnHelperParnter();  // it only takes HelpPartnerObj away

    Vec2 GetPosition(int batchNum) const override;
    Vec2 GetPVPPosition(int batchNum) const { return PositionIn(spawnPVPPositions, batchNum); }

private:
    LineUp Deployed() const override;
    Control* Lord() const override;
};
