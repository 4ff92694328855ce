/*
 * Sends partners on two kinds of errand that are recorded in different ways. Dungeon line-ups are
 * lists of IDs, one for each country, found through ColumnsOfCountry. Search quests are marked on
 * the partner's own row, where PartnerQuestSlotNum is the quest's slot or -1 when he is free.
 * Neither looks at the other, so one partner can be on both.
 */
#include "records/Amounts.h"
#include "records/partner/Countries.h"
#include "records/partner/UserPartner.h"

namespace BackendData::GameData {

// Points into the record itself, so a change made through it is a change of the record, and the
// caller has to mark it.
vector<int>* UserPartner::GetDungeonList(Country country) {
    auto* mine = ColumnsOfCountry(country);
    return mine ? &(this->*mine->dungeon) : nullptr;
}

vector<int> UserPartner::GetDungeonWaitList(Country country) const {
    auto* mine = ColumnsOfCountry(country);
    return IDsFromHighest(PartnerList, [&](auto& partner) {
        return mine && CountryByRow(partner.PartnerID) == country && !Holds(this->*mine->dungeon, partner.PartnerID);
    });
}

bool UserPartner::AddDungeonPartner(int partnerID) {
    auto* lineUp = GetDungeonList(CountryByRow(partnerID));
    // Refuses a partner without a country, one already in the line-up, and anyone beyond
    // MaxDungeonPartners.
    if (!lineUp || Holds(*lineUp, partnerID) || lineUp->size() >= MaxDungeonPartners) return false;
    lineUp->push_back(partnerID);
    MarkChanged();
    return true;
}

void UserPartner::RemoveDungeonPartner(int partnerID) {
    auto* lineUp = GetDungeonList(CountryByRow(partnerID));
    if (lineUp && std::erase(*lineUp, partnerID)) MarkChanged();
}

void UserPartner::ClearAllDungeonPartner(Country country) {
    auto* lineUp = GetDungeonList(country);
    if (!lineUp) return;
    lineUp->clear();
    MarkChanged();
}

// Clearing comes first so that those already in the line-up are back among the waiting and compete
// again. The front of that list then fills the places, fewer if not enough are waiting.
vector<int> UserPartner::SetAutoDungeonPartner(Country country) {
    ClearAllDungeonPartner(country);
    vector<int> best = GetDungeonWaitList(country);
    best.resize(std::min<size_t>(best.size(), MaxDungeonPartners));
    for (int partnerID : best) AddDungeonPartner(partnerID);
    return best;
}

bool UserPartner::IsPossibleDungeonPartnerBatch(Country country) const {
    auto* mine = ColumnsOfCountry(country);
    return mine && (this->*mine->dungeon).size() < MaxDungeonPartners && !GetDungeonWaitList(country).empty();
}

// Picks free partners in list order until each grade has its number. The needs are passed by value
// because they are counted down here. If 2 of a grade are asked for and only 1 is free, nothing is
// returned instead of a partial choice.
std::optional<vector<int>> UserPartner::GetSearchQuestPartner(vector<SearchQuestNeedItem> needs) const {
    vector<int> chosen;
    for (auto& partner : PartnerList) {
        auto row = Chart::Partner->GetItem(partner.PartnerID);
        if (!row || partner.PartnerQuestSlotNum >= 0) continue;
        auto need = std::ranges::find(needs, row->Grade, &SearchQuestNeedItem::needEquipGrade);
        if (need == needs.end() || need->needEquipCount < 1) continue;
        --need->needEquipCount;
        chosen.push_back(partner.PartnerID);
    }
    if (!AreMet(needs)) return {};
    return chosen;
}

// All partners are checked before the first is marked, so a refusal changes nothing. One who is
// not owned, is already on a quest or is named twice stops the whole group.
bool UserPartner::SetSearchQuestPartner(const vector<NowBatchingItem>& partners, int slot) {
    vector<PartnerData*> going;
    for (auto& each : partners) {
        PartnerData* partner = GetItem(each.batchItemNum);
        if (!partner || partner->PartnerQuestSlotNum >= 0 || std::ranges::count(going, partner)) return false;
        going.push_back(partner);
    }
    MarkChanged();
    for (auto* partner : going) partner->PartnerQuestSlotNum = slot;
    return true;
}

// Frees everyone marked with this slot, however many were sent.
void UserPartner::CompleteSearchQuestPartner(int slot) {
    MarkChanged();
    for (auto& partner : PartnerList)
        if (partner.PartnerQuestSlotNum == slot) partner.PartnerQuestSlotNum = -1;
}

vector<int> UserPartner::GetSearchQuestBatch(int slot) const {
    vector<int> ids;
    for (auto& partner : PartnerList)
        if (partner.PartnerQuestSlotNum == slot) ids.push_back(partner.PartnerID);
    return ids;
}

}
