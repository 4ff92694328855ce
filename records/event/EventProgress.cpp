/*
 * Carries mission progress, claims and exchanges for the timed events, as templates over the row
 * that stores them. Missions count up through AddEventMission and are claimed through
 * AddEventGetMissionCount, which grants and saves. An exchange pays first, then counts, then
 * grants through AddEventGetRewardCount. The bodies live here, so the instantiations at the end
 * decide which rows can use them.
 */
#include "records/event/EventProgress.h"

#include "core/ui/AlarmManager.h"
#include "records/Rewards.h"
#include "records/dormant/EventTables.h"
#include "records/event/UserFamiliyEvent.h"
#include "server/BackendManager.h"
#include "tables/events/BlossomEventMission.h"
#include "tables/events/BlossomEventReward.h"

namespace BackendData::GameData {

template <Row Columns> void EventMissions<Columns>::UpdateData() {
    this->MarkChanged();
    Backend->UpdateAllGameData();
}

template <Row Columns> void EventMissions<Columns>::SetLastInitTime(string time) {
    this->MarkChanged();
    this->LastInitTime = std::move(time);
}

// Keeps the mission ids and zeroes their values. LastInitTime is not touched; SetLastInitTime does
// that.
template <Row Columns> void EventMissions<Columns>::RefreshOtherDay() {
    this->MarkChanged();
    for (auto& [missionID, progress] : this->EventMissionCounts) progress = 0;
    for (auto& [missionID, claims] : this->GetMissionRewards) claims = 0;
}

template <Row Columns> void EventMissions<Columns>::AddEventMission(int missionID, int count) {
    if (count < 1) return;
    this->MarkChanged();
    Gain(this->EventMissionCounts[missionID], count);
    // The first event says that some count moved, the second which mission it was.
    OnChangeMissionCount();
    OnChangeMission(missionID);
}

// Call this once the mission is known to be complete and unclaimed, as neither is looked up here.
// The claim is counted before the grant, so the save that follows holds both.
template <Row Columns> void EventMissions<Columns>::AddEventGetMissionCount(int missionID) {
    this->MarkChanged();
    Gain(this->GetMissionRewards[missionID], 1);
    if (auto row = Chart::BlossomEventMission->GetItem(missionID); row && !row->RewardItem.empty()) {
        // Only the first entry of the row's rewards is granted. The call is virtual, so a derived
        // event can pay in its own way.
        GiveMissionReward(row->RewardItem[0].Id, row->RewardItem[0].Count);
        Backend->UpdateAllGameData();
    }
    OnChangeMissionCount();
    OnChangeAllMission();
}

template <Row Columns> void EventMissions<Columns>::GiveMissionReward(int itemID, float count) {
    Rewards::Give({{itemID, count}}, true);
}

template <Row Columns> void EventMissions<Columns>::AddEventGetRewardCount(int rewardID, int count) {
    if (count < 1) return;
    this->MarkChanged();
    if (auto row = Chart::BlossomEventReward->GetItem(rewardID))
        Rewards::Give({{row->RewardItemNum, row->RewardItemCount * float(count)}}, true);
    OnChangeAllMission();
    OnChangeEventExchange();
}

template <Row Columns> void EventProgress<Columns>::AddEventItemCount(int count) {
    if (count < 1) return;
    this->MarkChanged();
    Gain(this->EventItemCount, count);
}

template <Row Columns> void EventProgress<Columns>::Exchange(int rewardID, int count) {
    if (count < 1) return;
    auto row = Chart::BlossomEventReward->GetItem(rewardID);
    // Multiplied in 64 bits: 3,000 exchanges at 1,000,000 each would not fit an int.
    int64_t price = row ? int64_t(count) * row->NeedItemCount : 0;
    if (this->EventItemCount < price) return Announce("교환에 필요한 재화가 부족합니다.");
    // The cast loses nothing, since the price was just found to be no more than an int balance.
    this->EventItemCount -= int(price);
    Gain(this->ExchangeRewardCount[rewardID], count);
    // Naming the class bypasses virtual dispatch, so an override of this method is not run.
    EventMissions<Columns>::AddEventGetRewardCount(rewardID, count);
}

template <Row Columns> int EventProgress<Columns>::GetPuzzleIndex(int cell) const {
    // The cast turns a negative cell into a huge number, so one comparison covers both ends of the
    // board.
    return size_t(cell) < this->PuzzleEventRewards.size() ? this->PuzzleEventRewards[cell] : 0;
}

template <Row Columns> bool EventProgress<Columns>::OpenPuzzleIndexNumber(int cell) {
    // False for a cell that is open already, and then the record is not marked.
    if (!AddOnce(this->PuzzleEventOpenNumRewards, cell)) return false;
    this->MarkChanged();
    return true;
}

// A further row type needs its own line here, or its users will not link. The guild row gets
// missions only, without exchange or puzzle.
template class EventMissions<UserFamiliyEventRow>;
template class EventMissions<UserGuildEventRow>;
template class EventMissions<UserBlossomEventRow>;
template class EventProgress<UserFamiliyEventRow>;
template class EventProgress<UserBlossomEventRow>;

}
