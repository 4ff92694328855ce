#include "battle/actors/PartnerManager.h"

#include "battle/actors/PartnerControl.h"
#include "battle/actors/PlayerControl.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/StageManager.h"
#include "records/partner/UserPartner.h"

COMPONENT(PartnerManager);

void PartnerManager::Place(int partnerID, int slot) {
    StageManager& stage = *StageManager::instance;
    auto row = Chart::Partner->GetItem(partnerID);
    if (!stage.field || !row || (slot != helperSlot && !UserPartner->GetItem(partnerID))) return;
    RemovePartner(slot);
    Ref<PartnerControl> partner = partnerDict[slot] = Make<PartnerControl>(stage.field->fighters);
    partner->SetPartnerInfo(*row, *stage.PlayerControl);
    partner->isEnableControl = stage.IsFighting();
    PartnerControl::LineUp(Partners());
}

void PartnerManager::StartSpawnAllPartner() {
    ResetManager();
    for (auto& partner : UserPartner->PartnerList)
        if (partner.PartnerBatchNum > 0) Place(partner.PartnerID, partner.PartnerBatchNum);
    _takesHelper = true;
    StartSpawnHelperParnter();
}

int PartnerManager::HelperID() {
    int helper = 0;
    for (auto& row : Chart::Partner->List())
        if (auto owned = UserPartner->GetItem(row.PartnerID); !owned || owned->PartnerBatchNum <= 0)
            helper = row.PartnerID;
    return helper;
}

void PartnerManager::StartSpawnHelperParnter() {
    if (_takesHelper && UserPartner->IsRemainHelper()) Place(HelperID(), helperSlot);
}

// The helper's time runs only while he is on the field.
void PartnerManager::Update() {
    if (!partnerDict.Contains(helperSlot)) return;
    UserPartner->RemoveHelperTime(Time::delta);
    if (!UserPartner->IsRemainHelper()) RemovePartner(helperSlot);
}

void PartnerManager::StartSpawnDungeonPartner(Define::PartnerCountryType country) {
    ResetManager();
    if (auto* lineUp = UserPartner->GetDungeonList(country))
        for (int slot = 0; int partnerID : *lineUp) Place(partnerID, ++slot);
}

void PartnerManager::ReSpawnPartner(int batchNum) {
    RemovePartner(batchNum);
    for (auto& partner : UserPartner->PartnerList)
        if (batchNum > 0 && partner.PartnerBatchNum == batchNum) Place(partner.PartnerID, batchNum);
    StartSpawnHelperParnter();  // the slot may have gone to the helper himself
}

void PartnerManager::RemovePartner(int batchNum) {
    Battlefield::Remove(partnerDict.Get(batchNum));
    if (partnerDict.Remove(batchNum)) PartnerControl::LineUp(Partners());
}

void PartnerManager::RemovePartnerNum(int partnerID) {
    for (auto [slot, partner] : Map(partnerDict))
        if (partner->controlID == partnerID) RemovePartner(slot);
}

void PartnerManager::ResetManager() {
    _takesHelper = false;
    for (auto& [slot, partner] : std::exchange(partnerDict, {})) Battlefield::Remove(partner);
}

vector<PartnerControl*> PartnerManager::Partners() const {
    vector<PartnerControl*> partners;
    for (auto& [slot, partner] : partnerDict) partners.push_back(partner);
    return partners;
}

void PartnerManager::StartAllPartner() {
    for (PartnerControl* partner : Partners()) partner->isEnableControl = !partner->IsDead();
}

void PartnerManager::StopAllPartner() {
    for (PartnerControl* partner : Partners()) partner->Halt();
}
