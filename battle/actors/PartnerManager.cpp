#include "battle/actors/PartnerManager.h"

#include "battle/actors/PartnerControl.h"
#include "battle/actors/PlayerControl.h"
#include "battle/stage/StageManager.h"
#include "records/partner/UserPartner.h"
#include "records/pvp/UserPVPData.h"

COMPONENT(PartnerManager);

// A wedge behind the lord, in which nobody hides another's face.
constexpr Vec2 spawnPositions[] = {{-1.1f, 0.8f},  {-1.2f, -0.8f}, {-1.9f, 0},     {-2.5f, 0.95f},
                                   {-2.7f, -0.9f}, {-3.3f, 0.2f},  {-3.9f, -0.6f}, {-4.2f, 0.85f}};

Control* PartnerManager::Lord() const { return StageManager::instance->PlayerControl; }
Vec2 PartnerManager::GetPosition(int batchNum) const { return PositionIn(spawnPositions, batchNum); }

PartnerSide::LineUp PartnerManager::Deployed() const { return LineUpOf(UserPartner->PartnerList); }

void PartnerManager::StartSpawnAllPartner() {
    PartnerSide::StartSpawnAllPartner();
    StartSpawnHelperParnter();
}

void PartnerManager::StartSpawnDungeonPartner(Define::PartnerCountryType country) {
    ResetManager();
    if (auto* lineUp = UserPartner->GetDungeonList(country))
        for (int slot = 1; slot <= int(lineUp->size()); ++slot)
            if (int partnerID = (*lineUp)[slot - 1]; partnerID > 0) Place(partnerID, slot);
}

void PartnerManager::StartSpawnPVPPartner() {
    ResetManager();
    for (auto [slot, partnerID] : LineUpOf(UserPVPData->PartnerList))
        if (PartnerControl* partner = Place(partnerID, slot)) partner->object.position = Vec3(GetPVPPosition(slot));
}

void PartnerManager::StartSpawnHelperParnter() {
    if (HelpPartnerObj) HelpPartnerObj->Destroy();
}
