/*
 * Keeps the two boards of search quests, one for equipment and one for partners, on a single set
 * of methods. BoardOf turns a type into pointers to that board's columns, SlotOf picks a slot
 * through it, and the rest work on the slot. A quest is put into a slot, started, and ended, which
 * adds to the day's completions; at the limit neither a start nor an end goes through.
 */
#include "core/Above.h"
#include "core/util/TimeText.h"
#include "records/Notices.h"
#include "records/quest/UserQuest.h"

namespace BackendData::GameData {

namespace {

using Chart::SearchQuest::SearchQuestType;
constexpr char NoTime[] = "null";

// Pointers to members, not to data: they are bound to a record with this->*, so the two boards can
// be static constants.
struct Board {
    Live<SearchQuestData> UserQuestRow::* slots;
    int UserQuestRow::* completeCount;
    int limit;
};

const Board* BoardOf(SearchQuestType type) {
    static constexpr Board equipment = {&UserQuestRow::EquipSearchQuestList,
                                        &UserQuestRow::EquipSearchQuestCompleteCount,
                                        UserQuest::MaxEquipSearchQuestCount};
    static constexpr Board partner = {&UserQuestRow::PartnerSearchQuestList,
                                      &UserQuestRow::PartnerSearchQuestCompleteCount,
                                      UserQuest::MaxPartnerSearchQuestCount};
    return type == SearchQuestType::Equipment ? &equipment : type == SearchQuestType::Partner ? &partner : nullptr;
}

SearchQuestType TypeOfQuest(int questID) {
    auto row = CheckRow(Chart::SearchQuest, questID);
    return row ? row->SearchQuestType : SearchQuestType::None;
}

}

SearchQuestData* UserQuest::SlotOf(SearchQuestType type, int slot) {
    auto* board = BoardOf(type);
    // A negative slot becomes a huge size_t, so the one comparison turns away both ends.
    return board && size_t(slot) < (this->*board->slots).size() ? &(this->*board->slots)[slot] : nullptr;
}

bool UserQuest::SetSearchQuestList(SearchQuestType type, const vector<int>& questIDs) {
    auto* board = BoardOf(type);
    if (!board) return false;
    auto& slots = this->*board->slots;
    bool isChanged = false;
    for (size_t i = 0; i < questIDs.size(); ++i) {
        SearchQuestData& slot = i < slots.size() ? slots[i] : slots.Add();
        // A running slot keeps its quest, so the id at its place in questIDs is dropped, not moved
        // to another slot.
        if (slot.IsStartQuest) continue;
        MarkChanged();
        slot.SearchQuestID = questIDs[i];
        isChanged = true;
    }
    return isChanged;
}

void UserQuest::SetSearchQuest(int questID, int slot) {
    auto* quest = SlotOf(TypeOfQuest(questID), slot);
    if (!quest) return;
    MarkChanged();
    *quest = {questID, false, NoTime, NoTime};
}

bool UserQuest::StartSearchQuest(int questID, int slot) {
    SearchQuestType type = TypeOfQuest(questID);
    if (IsTodayCompleteSearchQuest(type)) return false;
    // The id must match what the slot holds, so a quest that has been replaced there in the
    // meantime is not started.
    if (auto* quest = SlotOf(type, slot); quest && quest->SearchQuestID == questID) {
        MarkChanged();
        *quest = {questID, true, Clock::KoreaNow().ToString(), NoTime};
    }
    return true;
}

bool UserQuest::EndSlot(SearchQuestType type, int slot) {
    auto* quest = SlotOf(type, slot);
    if (!quest || !quest->IsStartQuest || IsTodayCompleteSearchQuest(type)) return false;
    MarkChanged();
    *quest = {quest->SearchQuestID, false, NoTime, Clock::KoreaNow().ToString()};
    // BoardOf cannot be null here, as SlotOf has found a slot on that board.
    ++(this->*BoardOf(type)->completeCount);
    return true;
}

void UserQuest::EndSearchQuest(SearchQuestType type, int slot) { EndSlot(type, slot); }

void UserQuest::EndSearchQuest(int questID, int slot) {
    SearchQuestType type = TypeOfQuest(questID);
    auto* quest = SlotOf(type, slot);
    // EndSlot stands before the test of the type, so equipment quests end too and just miss the
    // event mission.
    if (quest && quest->SearchQuestID == questID && EndSlot(type, slot) && type == SearchQuestType::Partner)
        Above::AddEventMission(Define::EventMissionContentType::PartnerQuest, 1);
}

bool UserQuest::IsTodayCompleteSearchQuestCount(SearchQuestType type, int count) const {
    auto* board = BoardOf(type);
    // With a limit of 4 and 3 done, one more gives 4, which is allowed, and two more give 5, which
    // is not. The sum is made in 64 bits so that a large count cannot overflow it.
    return !board || int64_t(this->*board->completeCount) + count > board->limit;
}

bool UserQuest::GetAllSearchQuestStart(SearchQuestType type) const {
    auto* board = BoardOf(type);
    return !board || All(this->*board->slots, [](auto& quest) { return quest.IsStartQuest; });
}

bool UserQuest::GetIsRewardQuest(SearchQuestType type) const {
    auto* board = BoardOf(type);
    return board && Any(this->*board->slots, [](auto& quest) {
        auto row = Chart::SearchQuest->GetItem(quest.SearchQuestID);
        return quest.IsStartQuest && row &&
               ::Util::ToPastTime(quest.StartQuestTime).AddMinutes(row->SpendMinTime) < Clock::KoreaNow();
    });
}

}
