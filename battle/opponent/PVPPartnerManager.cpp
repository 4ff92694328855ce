#include "battle/opponent/PVPPartnerManager.h"

#include "battle/actors/EnemyManager.h"
#include "battle/actors/PartnerControl.h"
#include "battle/models/Model.h"
#include "battle/stage/Battlefield.h"
#include "records/pvp/UserPVPData.h"

COMPONENT(PVPPartnerManager);

PVPPartnerManager::PVPPartnerManager() {
    OnAddPartner += {this, [](Control& partner) { partner.model->SetNormalColor(Model::shade); }};
}

Control* PVPPartnerManager::Lord() const { return EnemyManager::instance->opponent; }

PartnerSide::LineUp PVPPartnerManager::Deployed() const { return LineUpOf(UserPVPData->PartnerList); }

void PVPPartnerManager::ResetPosition() {
    for (auto& [slot, partner] : partnerDict)
        if (partner) partner->object.position = Vec3(GetPosition(slot) - Lord()->Position() + Battlefield::lordsPlace);
}
