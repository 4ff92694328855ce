#include "battle/actors/PartnerSide.h"

#include "battle/actors/PartnerControl.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/StageManager.h"
#include "battle/stage/StageRules.h"
#include "battle/stats/Buff.h"
#include "battle/stats/Stat.h"

PartnerControl* PartnerSide::Place(int partnerID, int slot) {
    StageManager& stage = *StageManager::instance;
    if (!stage.field || !Lord()) return nullptr;
    RemovePartner(slot);
    Ref<PartnerControl> partner = Make<PartnerControl>(stage.field->fighters);
    if (!partner->SetPartnerInfo(partnerID, *Lord())) {
        Battlefield::Remove(partner);
        return nullptr;
    }
    partnerDict[slot] = partner;
    partner->object.position = Vec3(GetPosition(slot));
    // Before a single foe they stay in their ranks, or the lord would hide them.
    if (stage.Rules().MonsterCount() <= 1) partner->KeepRank(*Lord());
    partner->isEnableControl = stage.IsFighting();
    OnAddPartner(*partner);
    return partner;
}

Vec2 PartnerSide::PositionIn(std::span<const Vec2> offsets, int batchNum) const {
    if (batchNum < 1 || batchNum > int(offsets.size())) return {1, 1};
    Vec2 offset = offsets[batchNum - 1];
    return Lord()->Position() + Vec2{Lord()->IsOnLordsSide() ? offset.x : -offset.x, offset.y};
}

void PartnerSide::StartSpawnAllPartner() {
    ResetManager();
    for (auto [slot, partnerID] : Deployed()) Place(partnerID, slot);
}

void PartnerSide::BatchPartner(int batchNum) {
    if (int partnerID = Deployed().Get(batchNum)) Place(partnerID, batchNum);
}

void PartnerSide::ReSpawnPartner(int batchNum) {
    RemovePartner(batchNum);
    BatchPartner(batchNum);
}

void PartnerSide::RemovePartner(int batchNum) {
    Battlefield::Remove(partnerDict.Get(batchNum));
    partnerDict.Remove(batchNum);
}

void PartnerSide::RemovePartnerNum(int partnerID) {
    for (auto [slot, partner] : Map(partnerDict))
        if (partner && partner->controlID == partnerID) RemovePartner(slot);
}

void PartnerSide::ResetManager() {
    for (auto& [slot, partner] : std::exchange(partnerDict, {})) Battlefield::Remove(partner);
}

vector<PartnerControl*> PartnerSide::Partners() const {
    vector<PartnerControl*> partners;
    for (auto& [slot, partner] : partnerDict)
        if (partner) partners.push_back(partner);
    return partners;
}

Control* PartnerSide::GetNearPartner(Vec2 position) const {
    vector<PartnerControl*> living = Partners();
    std::erase_if(living, [](Control* partner) { return !partner->IsLive(); });
    auto distance = [&](Control* partner) { return (partner->Position() - position).Length(); };
    return living.empty() ? nullptr : std::ranges::min(living, {}, distance);
}

void PartnerSide::StartAllPartner() {
    for (PartnerControl* partner : Partners()) partner->SetActiveControl(!partner->IsDead());
}

void PartnerSide::StopAllPartner() {
    for (PartnerControl* partner : Partners()) partner->Halt();
}

void PartnerSide::AddAllBuff(string_view buffName, float buffValue, float duration) {
    for (PartnerControl* partner : Partners()) partner->buff->AddBuff(buffName, buffValue, duration);
}

void PartnerSide::RemoveAllBuff(string_view buffName) {
    for (PartnerControl* partner : Partners()) partner->buff->RemoveBuff(buffName);
}

void PartnerSide::AllBuffRemove() {
    for (PartnerControl* partner : Partners()) partner->buff->AllRemoveBuff();
}

void PartnerSide::AllUpdateStat() {
    for (PartnerControl* partner : Partners()) partner->stat->UpdateStat();
}
