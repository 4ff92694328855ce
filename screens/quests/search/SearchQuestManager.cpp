#include "screens/quests/search/SearchQuestManager.h"

#include "core/Above.h"
#include "core/util/TimeText.h"
#include "draws/RandomManager.h"
#include "records/Amounts.h"
#include "records/Goods.h"
#include "records/equipment/UserEquipment.h"
#include "records/partner/UserPartner.h"
#include "records/quest/UserQuest.h"
#include "screens/rewards/RewardManager.h"
#include "server/BackendManager.h"

using Type = SearchQuestManager::Type;

constexpr string_view usedUp = "오늘의 파견 횟수를 모두 사용했습니다.";

static const auto& Slots(Type type) {
    return type == Type::Equipment ? UserQuest->EquipSearchQuestList : UserQuest->PartnerSearchQuestList;
}

static vector<int> DrawBoard(Type type) {
    return RandomManager::instance->GetSearchQuestRandomList(type, UserQuest->SearchQuestSlotCount);
}

// The last of so many that meet a need; 0 when there are fewer.
static int LastFor(Type type, const SearchQuestNeedItem& need) {
    if (type == Type::Partner) {
        auto partners = UserPartner->GetSearchQuestPartner({need});
        return partners ? partners->back() : 0;
    }
    auto items = UserEquipment->GetSearchQuestEquipment({need});
    return items ? items->back().batchItemNum : 0;
}

void SearchQuestManager::Fill() {
    if (SlotCount() == 0) UserQuest->SetSearchQuestList(_type, DrawBoard(_type));
    for (int slot = 0; slot < SlotCount(); ++slot)
        if (!Quest(slot)) Replace(slot);
}

void SearchQuestManager::Replace(int slot) {
    if (_type == Type::Partner) UserPartner->CompleteSearchQuestPartner(slot);
    UserQuest->SetSearchQuest(RandomManager::instance->GetSearchQuestRandomOnlyOne(_type), slot);
}

int SearchQuestManager::SlotCount() const { return int(Slots(_type).size()); }

int SearchQuestManager::CompletionsLeft() const {
    return std::max(0, _type == Type::Equipment
                           ? UserQuest->MaxEquipSearchQuestCount - UserQuest->EquipSearchQuestCompleteCount
                           : UserQuest->MaxPartnerSearchQuestCount - UserQuest->PartnerSearchQuestCompleteCount);
}

Found<const Chart::SearchQuest::Item> SearchQuestManager::Quest(int slot) const {
    return Chart::SearchQuest->GetItem(Slots(_type)[slot].SearchQuestID);
}

bool SearchQuestManager::IsRunning(int slot) const { return Slots(_type)[slot].IsStartQuest; }

double SearchQuestManager::SecondsLeft(int slot) const {
    return Util::ToPastTime(Slots(_type)[slot].StartQuestTime).AddMinutes(Quest(slot)->SpendMinTime) -
           Clock::KoreaNow();
}

vector<int> SearchQuestManager::EquipmentBatch(int slot) const {
    auto quest = Quest(slot);
    vector<int> batch;
    if (IsRunning(slot) && _type == Type::Partner) batch = UserPartner->GetSearchQuestBatch(slot);
    Map<string, int> asked;
    for (size_t i = 0; i < quest->NeedGrades.size() && !IsRunning(slot); ++i) {
        const string &kind = quest->NeedEquipTypes.at(i), &grade = quest->NeedGrades[i];
        batch.push_back(LastFor(_type, {kind, grade, ++asked[kind + "/" + grade]}));
    }
    batch.resize(quest->NeedGrades.size());
    return batch;
}

bool SearchQuestManager::IsHaveBatchOk(int slot) const { return !Holds(EquipmentBatch(slot), 0); }

string_view SearchQuestManager::StartRefusal(int slot) const {
    if (IsRunning(slot)) return "이미 파견 중입니다.";
    if (UserQuest->IsTodayCompleteSearchQuest(_type)) return usedUp;
    if (IsHaveBatchOk(slot)) return {};
    return _type == Type::Equipment ? "조건에 맞는 여분의 장비가 없습니다." : "조건에 맞는 대기 중인 장수가 없습니다.";
}

bool SearchQuestManager::StartBatch(int slot) {
    if (!StartRefusal(slot).empty()) return false;
    vector<NowBatchingItem> going;
    for (int itemNum : EquipmentBatch(slot)) going.push_back({itemNum});
    bool isEquipment = _type == Type::Equipment;
    if (!(isEquipment ? UserEquipment->SetSearchQuestEquipment(going)
                      : UserPartner->SetSearchQuestPartner(going, slot)))
        return false;
    UserQuest->StartSearchQuest(Quest(slot)->SearchQuestID, slot);
    Above::AddQuestValue(isEquipment ? Define::QuestType::EquipmentQuest : Define::QuestType::PartnerQuest, 1);
    Backend->UpdateAllGameData();
    return true;
}

int SearchQuestManager::StartsLeft() const {
    return CompletionsLeft() - Sum(Slots(_type), [](auto& slot) { return int(slot.IsStartQuest); });
}

bool SearchQuestManager::CanStart() const {
    if (StartsLeft() <= 0) return false;
    for (int slot = 0; slot < SlotCount(); ++slot)
        if (Quest(slot) && StartRefusal(slot).empty()) return true;  // the table may have lost it
    return false;
}

int SearchQuestManager::StartAll() {
    int room = StartsLeft(), started = 0;
    for (int slot = 0; slot < SlotCount() && started < room; ++slot) started += StartBatch(slot);
    return started;
}

bool SearchQuestManager::HasClaim() const {
    return UserQuest->GetIsRewardQuest(_type) && !UserQuest->IsTodayCompleteSearchQuest(_type);
}

bool SearchQuestManager::ClaimAll() {
    vector<int> finished;
    for (int slot = 0; slot < SlotCount(); ++slot)
        if (IsFinished(slot)) finished.push_back(slot);
    return Complete(finished);
}

bool SearchQuestManager::FinishEarly(int slot, int questID) {
    return IsRunning(slot) && Quest(slot)->SearchQuestID == questID && Complete({slot});
}

// Those beyond the day's limit wait for tomorrow.
bool SearchQuestManager::Complete(const vector<int>& slots) {
    RewardManager::Items rewards;
    for (int slot : slots) {
        if (UserQuest->IsTodayCompleteSearchQuest(_type)) break;
        auto quest = Quest(slot);
        rewards[quest->RewardItemNum] += float(quest->RewardItemCount);
        UserQuest->EndSearchQuest(quest->SearchQuestID, slot);
        Replace(slot);
    }
    if (rewards.empty()) return false;
    RewardManager::instance->GetRewardItem(rewards, true);
    Backend->UpdateAllGameData();
    return true;
}

string_view SearchQuestManager::Refresh() {
    if (UserQuest->IsTodayCompleteSearchQuest(_type)) return usedUp;
    if (Goods::Owned(Goods::Diamond) < RefreshPrice) return "다이아가 부족합니다.";
    if (!UserQuest->SetSearchQuestList(_type, DrawBoard(_type))) return "모든 의뢰가 파견 중입니다.";
    Goods::Charge(Goods::Diamond, RefreshPrice);
    Backend->UpdateAllGameData();
    return {};
}
