/*
 * Keeps the record of who stands in which slot, held by UserPartner, in step with the partners
 * that PartnerManager spawns on the field. A PartnerBatchNum is a slot counted from 1, and 0 means
 * not deployed. Place, Remove and AutoBatch write the record before they touch the field. The
 * lord's rank sets how many may be deployed, while the largest limit in the rank table sets how
 * many slots there are.
 */
#include "screens/partner/deployment/Deployment.h"

#include "battle/actors/PartnerManager.h"
#include "records/Goods.h"
#include "records/profile/UserData.h"
#include "screens/partner/PartnerScreens.h"
#include "server/data/ContentLock.h"
#include "tables/growth/Rank.h"
#include "tables/partners/PartnerBatchEnchant.h"

namespace Deployment {

int Limit() {
    auto rank = Chart::Rank->GetItem(UserData->Rank);
    return rank ? rank->PartnerBatch : 0;
}

string_view OfficeFor(int count) {
    for (auto& rank : Chart::Rank->List())
        if (rank.PartnerBatch >= count) return rank.RankName;
    return {};
}

int SlotCount() {
    int most = 0;
    for (auto& rank : Chart::Rank->List()) most = std::max(most, rank.PartnerBatch);
    return most;
}

// Ask only for slots from 1 up: slot 0 would match the first partner who is not deployed. An empty
// slot gives 0.
int PartnerIn(int slot) {
    for (auto& partner : UserPartner->PartnerList)
        if (partner.PartnerBatchNum == slot) return partner.PartnerID;
    return 0;
}

bool Place(int partnerID, int slot) {
    int holder = PartnerIn(slot);
    if (holder == partnerID) return true;
    // Only a newcomer to an empty slot raises the count, so only he needs a free place. Replacing
    // a holder or moving a deployed partner passes even at the limit.
    if (!holder && !UserPartner->IsBatchItem(partnerID) && !UserPartner->IsPartnerBatchOK()) return false;
    UserPartner->UpdatePartnerBatchNum(partnerID, slot);
    PartnerManager::instance->RemovePartnerNum(partnerID);
    PartnerManager::instance->ReSpawnPartner(slot);
    return true;
}

void Remove(int slot) {
    int holder = PartnerIn(slot);
    if (!holder) return;
    UserPartner->UpdatePartnerBatchNum(holder, 0);
    PartnerManager::instance->RemovePartner(slot);
}

void RemoveAll() {
    UserPartner->AllRemovePartnerBatch();
    Above::CheckCountrySkillManager();
}

static vector<int> Best(Legends legends) {
    vector<std::tuple<int, int, int, int>> merits;
    for (auto& partner : UserPartner->PartnerList) {
        if (!Chart::Partner->GetItem(partner.PartnerID)) continue;
        int number = BackendData::GameData::PartnerNumber(partner.PartnerID);
        // With Apart, number 25 gives 24 / 5 = 4 and number 26 gives 5; Together caps both at 4,
        // so level decides between them.
        int grade = std::min((number - 1) / 5, legends == Legends::Apart ? 5 : 4);  // five numbers to a grade
        merits.push_back({grade, partner.PartnerLevel, number, partner.PartnerID});
    }
    // Reverse iterators put the greatest tuple first: grade, then level, then number, then ID.
    std::sort(merits.rbegin(), merits.rend());
    vector<int> best;
    for (auto& merit : merits)
        if (int(best.size()) < Limit()) best.push_back(std::get<3>(merit));
    return best;
}

void AutoBatch(Legends legends) {
    vector<int> best = Best(legends);
    UserPartner->AllRemovePartnerBatch();
    int slot = 0;
    // Slots fill from 1 without gaps, so slot ends as the number deployed, which the quests below
    // receive.
    for (int partnerID : best) UserPartner->UpdatePartnerBatchNum(partnerID, ++slot);
    for (auto quest : {Define::QuestType::BatchPartner, Define::QuestType::BatchPartner02})
        Above::SetQuestValue(quest, slot);
    PartnerManager::instance->StartSpawnAllPartner();
    PartnerScreens::Sound("EquipmentChange");
}

bool IsTroopStatLocked(int statID) {
    auto lock = Chart::PartnerBatchEnchant->GetItem(statID)->LockContent;
    return lock != ContentLockType::None && !Chart::ContentLock->GetIsConditionOK(lock);
}

bool EnchantTroops(int statID) {
    auto row = Chart::PartnerBatchEnchant->GetItem(statID);
    int level = UserPartner->GetPartnerCountryLevel(statID);
    // The row is checked before IsTroopStatLocked, which reads it unchecked. Payment comes last,
    // so a refused request costs nothing.
    if (!row || level >= row->MaxLevel() || IsTroopStatLocked(statID)) return false;
    if (!Goods::Pay(row->NeedItemNum, UserPartner->GetNeedEnchantItemCount(statID))) return false;
    UserPartner->LevelUpPartnerBatchEnchant(statID);
    return true;
}

}
